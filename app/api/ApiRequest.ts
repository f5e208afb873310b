import { failureJson } from "@/core/logging/failureJson";
import type { Language } from "@/i18n/Language";
import { startTimeout } from "@/platform/timers/startTimeout";
import type { ApiParams } from "./ApiParams";
import type { ApiTokenProvider } from "./ApiTokenProvider";
import type { ApiUrlBuilder } from "./ApiUrlBuilder";
import { INVALID_ACCESS } from "./errors/failures";
import type { ApiFetcher, OnPercentage } from "./requests/ApiFetcher";
import type { ApiMethod, ApiSendOptions } from "./requests/ApiSendOptions";
import { unansweredRecord } from "./requests/errorRecords";
import type { ApiErrorOperator } from "./signature/ApiErrorOperator";
import type { AbstractApiRequestMiddleware, ApiParamSet } from "./signature/ApiMiddlewaresFactory";

const LONGEST_WAIT = 5000;
/**
 * In milliseconds. A longer timeout for `runWithTimeout`, for requests that learners shouldn't have
 * to repeat, such as a sign-in.
 */
export const LONG_TIMEOUT = 15_000;

/**
 * A request to the server. `run` resolves to the response body, or to undefined if the request was
 * canceled or the response is empty. It throws an error if the request fails.
 */
export class ApiRequest<Response = unknown> {
  postParams: ApiParams = {};
  private getParams: ApiParams = {};
  private data: ApiParams = {};
  private headers: Record<string, string> = {};
  private method: ApiMethod = "POST";
  private isWithToken = false;
  private accessToken: string | undefined;
  private isCancelled = false;
  private stopWaiting = () => {};
  private isStillWanted = () => true;
  private apiTokenProvider: ApiTokenProvider | undefined;
  private signOutsCount = 0;
  private apiRequestMiddlewares: readonly AbstractApiRequestMiddleware[] = [];
  private apiErrorOperator: ApiErrorOperator | undefined;

  constructor(
    private readonly apiFetcher: ApiFetcher,
    private readonly urlBuilder: ApiUrlBuilder,
  ) {}

  setGetParams(params: ApiParams): this {
    Object.assign(this.getParams, params);
    return this;
  }

  setPostParams(params: ApiParams): this {
    Object.assign(this.postParams, params);
    return this;
  }

  /**
   * Sets data that is sent in the body, together with the POST parameters. Replaces earlier data.
   */
  setDataParams(params: ApiParams): this {
    this.data = { ...params };
    return this;
  }

  setHeaders(headers: Record<string, string>): this {
    Object.assign(this.headers, headers);
    return this;
  }

  /** Makes `run` resolve to a `Uint8Array` instead of JSON. */
  setIsBinaryDataResult(isBinary: boolean, withHeaders = true): this {
    if (!isBinary) return this;
    if (withHeaders)
      this.setHeaders({
        "Content-Type": "multipart/form-data",
        "Accept-Encoding": "gzip, deflate, br",
        Accept: "*/*",
      });
    this.apiFetcher.setIsBinaryData(true);
    return this;
  }

  /** Sets how many milliseconds the server may stay silent. The whole response may take longer. */
  setLongestSilence(milliseconds?: number): this {
    this.apiFetcher.setLongestSilence(milliseconds);
    return this;
  }

  setIsWithToken(isWithToken: boolean): this {
    this.isWithToken = isWithToken;
    return this;
  }

  setTokenProvider(provider: ApiTokenProvider): this {
    this.apiTokenProvider = provider;
    this.signOutsCount = provider.signOutsCount;
    return this;
  }

  /** Only needed if the request isn't for the current language. */
  setLanguage(language: Language): this {
    this.urlBuilder.setLanguage?.(language);
    return this;
  }

  /**
   * If the server rejects the token and `isStillWanted` returns false, the request isn't repeated,
   * and `run` resolves to undefined.
   */
  repeatOnlyIf(isStillWanted: () => boolean): this {
    this.isStillWanted = isStillWanted;
    return this;
  }

  setMethod(method: ApiMethod): this {
    this.method = method;
    return this;
  }

  setMiddlewares(middlewares: readonly AbstractApiRequestMiddleware[]): this {
    this.apiRequestMiddlewares = middlewares;
    return this;
  }

  setErrorOperator(operator: ApiErrorOperator): this {
    this.apiErrorOperator = operator;
    return this;
  }

  /**
   * Sends the request. If the server rejects the access token, tries once more with a new token.
   */
  async run(onPercentage?: OnPercentage): Promise<Response | undefined> {
    try {
      return await this.repeat(onPercentage);
    } catch (error) {
      if (!this.accessToken || !failureJson(error).includes(INVALID_ACCESS)) throw error;
      this.apiTokenProvider?.expireAccessToken(this.accessToken);
      return this.isStillWanted() ? this.repeat(onPercentage) : undefined;
    }
  }

  /**
   * Like `run`, but throws if the response takes longer than `longestWait`. For requests that
   * learners wait for.
   */
  async runWithTimeout(longestWait = LONGEST_WAIT): Promise<Response | undefined> {
    let isLate = false;
    const stopWaiting = startTimeout(longestWait, () => {
      isLate = true;
      this.cancel();
    });
    try {
      const response = await this.run();
      if (isLate && response === undefined) throw await unansweredRecord("");
      return response;
    } finally {
      stopWaiting();
    }
  }

  /** Only for `ApiErrorOperator`, which repeats rejected requests. Other callers use `run`. */
  repeat(onPercentage?: OnPercentage): Promise<Response | undefined> {
    return this.method === "GET" ? this.get(onPercentage) : this.post(onPercentage);
  }

  /** Unlike `post`, doesn't try another signature key if the server rejects the current one. */
  private async get(onPercentage?: OnPercentage): Promise<Response | undefined> {
    this.method = "GET";
    const url = await this.prepare();
    return this.send(url, { method: this.method, headers: this.headers }, onPercentage);
  }

  private async post(onPercentage?: OnPercentage): Promise<Response | undefined> {
    const url = await this.prepare();
    this.method = Object.keys(this.data).length ? "POST_DATA" : "POST";
    const { method, headers, postParams: params } = this;
    try {
      return await this.send(url, { method, headers, params }, onPercentage);
    } catch (error) {
      if (!this.apiErrorOperator) throw error;
      return this.apiErrorOperator.proceed(error, this);
    }
  }

  /** Cancels the request: `run` resolves to undefined. */
  cancel(): void {
    this.isCancelled = true;
    this.stopWaiting();
    this.apiFetcher.cancel();
  }

  /** Adds the access token and the signature if the request needs them. Resolves to the URL. */
  private async prepare(): Promise<string> {
    this.isCancelled = false;
    if (this.isWithToken && this.apiTokenProvider) {
      this.accessToken = await this.unlessCancelled(this.apiTokenProvider.getAccessToken());
      // If the learner has signed out meanwhile, the token may belong to the next learner.
      if (this.apiTokenProvider.signOutsCount !== this.signOutsCount)
        throw await unansweredRecord("");
      this.headers.Authorization = `Bearer ${this.accessToken ?? null}`;
    }
    let params: ApiParamSet = {
      get: this.getParams,
      headers: this.headers,
      post: { ...this.postParams, ...this.data },
    };
    for (const middleware of this.apiRequestMiddlewares)
      params = middleware.setBaseURL(this.urlBuilder.getBaseURL()).appendParams(params);
    this.getParams = params.get;
    this.headers = params.headers;
    this.postParams = params.post;
    const query = this.method === "GET" ? { ...params.post, ...params.get } : params.get;
    return this.urlBuilder.setParams(query).toString();
  }

  /**
   * Waits for `work`, but stops waiting if the request is canceled. The work goes on, because other
   * requests may be waiting for the same token.
   */
  private unlessCancelled<Result>(work: Promise<Result>): Promise<Result | undefined> {
    const cancelled = new Promise<undefined>((resolve) => {
      this.stopWaiting = () => resolve(undefined);
    });
    return Promise.race([work, cancelled]);
  }

  private async send(url: string, options: ApiSendOptions, onPercentage?: OnPercentage) {
    if (this.isCancelled) return;
    return (await this.apiFetcher.fetch(url, options, onPercentage)) as Response | undefined;
  }
}
