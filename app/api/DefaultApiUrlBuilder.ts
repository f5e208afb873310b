/*
 * Collects an endpoint, a language and parameters, and joins them into a URL only when
 * `getBaseURL` or `toString` is called. The setters change this one object and return it for
 * chaining, so their order matters only for the order of the parameters.
 */
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ApiConfig } from "./ApiConfig";
import type { ApiParams } from "./ApiParams";
import { type ApiUrlBuilder, withQuery } from "./ApiUrlBuilder";
import { ApiUrlPoint } from "./ApiUrlPoint";

/**
 * The paths start and end with a slash because they are appended directly to the base URL. The
 * `Record` type makes a point without a path a compile error.
 */
const ENTRY_PATHS: Record<ApiUrlPoint, string> = {
  [ApiUrlPoint.ACCESS]: "/access/",
  [ApiUrlPoint.APPLE_AUTH]: "/apple-auth/",
  [ApiUrlPoint.AUTH]: "/ordinary-auth/",
  [ApiUrlPoint.FREE]: "/token-free/",
  [ApiUrlPoint.FORGOT_PASSWORD_SEND]: "/forgot-password/send/",
  [ApiUrlPoint.FORGOT_PASSWORD_CHANGE]: "/forgot-password/change/",
  [ApiUrlPoint.REFRESH]: "/refresh/",
  [ApiUrlPoint.SIGNUP]: "/signup/",
  [ApiUrlPoint.TOKEN]: "/token/",
};

/** Builds the URLs of the app's own server. */
export class DefaultApiUrlBuilder implements ApiUrlBuilder {
  private point = ApiUrlPoint.ACCESS;
  private readonly params: ApiParams = {};

  /** Without a language, the URL contains the language pair that is current when it is built. */
  constructor(
    action?: string,
    private language?: Language,
  ) {
    // Runs first, so `action` leads the query. An empty action adds no parameter.
    if (action) this.addParam("action", action);
  }

  setLanguage(language: Language): this {
    this.language = language;
    return this;
  }

  setPoint(point: ApiUrlPoint): this {
    this.point = point;
    return this;
  }

  addParam(name: string, value: unknown): this {
    this.params[name] = value;
    return this;
  }

  setParams(params: ApiParams): this {
    // Merges, so `action` survives unless `params` has its own.
    Object.assign(this.params, params);
    return this;
  }

  getBaseURL(): string {
    // Created for each call, so that a language or revision changed in the meantime takes effect.
    const config = new ApiConfig(LanguageFactory.getHelper(this.language));
    return config.getBaseUrl() + ENTRY_PATHS[this.point];
  }

  toString(): string {
    return withQuery(this.getBaseURL(), this.params);
  }
}
