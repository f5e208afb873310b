/*
 * Assembles requests from a fetcher, a URL builder, an error operator and, unless the URL is
 * complete already, middlewares for the chosen method and options. Token requests are ordinary
 * ones that also get the shared token provider. The URL point and the options are read when a
 * request is created, so they have to be set before.
 */
import { LogFactory } from "@/core/logging/LogFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ApiRequest } from "./ApiRequest";
import { ApiTokenProvider } from "./ApiTokenProvider";
import { RawApiUrlBuilder } from "./ApiUrlBuilder";
import { ApiUrlPoint } from "./ApiUrlPoint";
import { DefaultApiUrlBuilder } from "./DefaultApiUrlBuilder";
import { ApiFetcher } from "./requests/ApiFetcher";
import type { ApiMethod } from "./requests/ApiSendOptions";
import { ApiErrorOperator } from "./signature/ApiErrorOperator";
import { ApiMiddlewaresFactory } from "./signature/ApiMiddlewaresFactory";

interface ApiRequestOptions {
  /** Signs the request, which proves that it comes from the app and hasn't been changed. */
  isUseKeyProtection?: boolean;
}

/**
 * Each request needs its own fetcher, because `cancel`, binary results and the longest silence are
 * set on it and would affect other requests.
 */
const createFetcher = () => new ApiFetcher().setLogger(LogFactory.getOuter());

/** Creates requests: `new ApiRequestFactory().createTokenRequest<Topics>("get-topics").run()`. */
export class ApiRequestFactory {
  private urlPoint = ApiUrlPoint.ACCESS;
  private options: ApiRequestOptions = {};

  setUrlPoint(point: ApiUrlPoint): this {
    this.urlPoint = point;
    return this;
  }

  /**
   * Replaces the earlier options instead of merging them.
   */
  setOptions(options: ApiRequestOptions): this {
    this.options = options;
    return this;
  }

  /** Creates a request without the learner's access token. */
  createRequest<Response>(action?: string, method: ApiMethod = "POST"): ApiRequest<Response> {
    const urlBuilder = new DefaultApiUrlBuilder(action, LanguageFactory.getCurrent()).setPoint(
      this.urlPoint,
    );
    const { isUseKeyProtection } = this.options;
    return new ApiRequest<Response>(createFetcher(), urlBuilder)
      .setMethod(method)
      .setErrorOperator(new ApiErrorOperator())
      .setMiddlewares(
        new ApiMiddlewaresFactory().createMiddlewares(method, isUseKeyProtection, action),
      );
  }

  /**
   * The provider's sign-out count is recorded here. If the learner signs out before the token is
   * added, the request fails instead of using the next learner's token.
   */
  createTokenRequest<Response>(action: string, method?: ApiMethod): ApiRequest<Response> {
    return this.createRequest<Response>(action, method)
      .setIsWithToken(true)
      .setTokenProvider(ApiTokenProvider.getInstance());
  }

  /** Creates a request for a complete URL that the server has returned. */
  createRawRequest<Response>(
    url: string,
    method: ApiMethod = "GET",
    fetcher = createFetcher(),
  ): ApiRequest<Response> {
    return new ApiRequest<Response>(fetcher, new RawApiUrlBuilder(url))
      .setMethod(method)
      .setErrorOperator(new ApiErrorOperator());
  }
}
