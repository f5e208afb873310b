import type { ApiParams } from "./ApiParams";
import { type ApiUrlBuilder, withQuery } from "./ApiUrlBuilder";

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
