import type { Language } from "@/i18n/Language";
import { type ApiParams, givenParams } from "./ApiParams";

export interface ApiUrlBuilder {
  /** Only for URLs that contain the language pair. */
  setLanguage?(language: Language): this;
  addParam(name: string, value: unknown): this;
  setParams(params: ApiParams): this;
  /** Returns the URL without its query. */
  getBaseURL(): string;
  toString(): string;
}

/**
 * Text that needs no encoding in a query. Encoding is slow on phones, which would delay pages with
 * many images.
 */
const PLAIN = /^[\w*.-]*$/;

export function withQuery(url: string, params: ApiParams): string {
  const given = givenParams(params).map(([name, value]) => [name, String(value)]);
  if (!given.length) return url;
  const isPlain = given.every((pair) => pair.every((text) => PLAIN.test(text)));
  return `${url}?${isPlain ? given.map((pair) => pair.join("=")).join("&") : new URLSearchParams(given)}`;
}

/** For complete URLs that the server has returned. */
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
