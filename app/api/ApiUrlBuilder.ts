import { type ApiParams, givenParams } from "./ApiParams";

export interface ApiUrlBuilder {
  addParam(name: string, value: unknown): this;
  setParams(params: ApiParams): this;
  /** Without the query. */
  getBaseURL(): string;
  toString(): string;
}

export function withQuery(url: string, params: ApiParams): string {
  const given = givenParams(params);
  if (!given.length) return url;
  return `${url}?${new URLSearchParams(given.map(([name, value]) => [name, String(value)]))}`;
}
