/*
 * Merges the parameters that a subclass computes into a copy of a request's parameter set. A
 * subclass that reads `baseURL` needs `setBaseURL` to be called before `appendParams`.
 */
import type { ApiParams } from "../ApiParams";
import type { ApiMethod } from "../requests/ApiSendOptions";

export interface ApiParamSet {
  get: ApiParams;
  headers: Record<string, string>;
  post: ApiParams;
}

/** Adds parameters to a request just before it is sent. */
export abstract class AbstractApiRequestMiddleware {
  protected baseURL = "";

  constructor(
    private readonly method: ApiMethod = "POST",
    protected readonly action?: string,
  ) {}

  setBaseURL(url: string): this {
    this.baseURL = url;
    return this;
  }

  appendParams(params: ApiParamSet): ApiParamSet {
    const part = this.method === "GET" ? "get" : "post";
    // Appended values replace given ones of the same name. The set passed in stays unchanged.
    return { ...params, [part]: { ...params[part], ...this.getParamsToAppend(params) } };
  }

  protected abstract getParamsToAppend(params: ApiParamSet): ApiParams;
}
