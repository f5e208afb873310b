import type { Language } from "@/i18n/Language";
import { type ApiParams, givenParams } from "./ApiParams";

export interface ApiUrlBuilder {
  /** For addresses that name the language pair. */
  setLanguage?(language: Language): this;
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

/** A whole address that the server handed out. */
export class RawApiUrlBuilder implements ApiUrlBuilder {
  private params: ApiParams = {};

  constructor(private readonly url: string) {}

  addParam(name: string, value: unknown): this {
    this.params[name] = value;
    return this;
  }

  /** Replaces the parameters set before. */
  setParams(params: ApiParams): this {
    this.params = { ...params };
    return this;
  }

  getBaseURL(): string {
    return this.url;
  }

  toString(): string {
    return withQuery(this.url, this.params);
  }
}
