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

/** Stands in a query as it is. Phones encode letter by letter, which a page of pictures would feel. */
const PLAIN = /^[\w*.-]*$/;

export function withQuery(url: string, params: ApiParams): string {
  const given = givenParams(params).map(([name, value]) => [name, String(value)]);
  if (!given.length) return url;
  const isPlain = given.every((pair) => pair.every((text) => PLAIN.test(text)));
  return `${url}?${isPlain ? given.map((pair) => pair.join("=")).join("&") : new URLSearchParams(given)}`;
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
