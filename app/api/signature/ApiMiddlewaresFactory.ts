import { clock } from "@/platform/clock";
import { hmacSha256Hex } from "@/platform/hash";
import { ApiConfig } from "../ApiConfig";
import { type ApiParams, givenParams } from "../ApiParams";
import type { ApiMethod } from "../requests/ApiSendOptions";
import { ApiSignatureKeysManager } from "./ApiSignatureKeysManager";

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
    return { ...params, [part]: { ...params[part], ...this.getParamsToAppend(params) } };
  }

  protected abstract getParamsToAppend(params: ApiParamSet): ApiParams;
}

/** The server's ID for this app. */
const PLATFORM = 4;

class ApiDefaultMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { platform: PLATFORM };
  }
}

class ApiTimestampMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { action_time: Math.ceil(clock.now() / 1000) };
  }
}

class ApiSignatureKeyMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { key_id: ApiSignatureKeysManager.getInstance().getKey() };
  }
}

const encoded = (value: unknown) => encodeURIComponent(String(value));

/** Joins parameters, sorted by character code as on the server: "Z" comes before "a". */
const rendered = ({ signature: _old, ...params }: ApiParams) =>
  givenParams(params)
    .map(([name]) => name)
    .sort()
    .map((name) => `${encoded(name)}=${encoded(params[name])}`)
    .join("&");

/** The text to sign. The server signs the same text, to check that the request wasn't changed. */
function signedText(path: string, { get, headers, post }: ApiParamSet): string {
  return `${path}?${[get, headers, post].map(rendered).filter(Boolean).join("&")}`;
}

class ApiSignatureMaker {
  getSignature(text: string): string {
    return hmacSha256Hex(ApiSignatureKeysManager.getInstance().getSecret() ?? "", text);
  }
}

/** Must be the last middleware, because it also signs what the others have added. */
class ApiSignatureMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend({ get, headers, post }: ApiParamSet) {
    const path = this.baseURL.slice(ApiConfig.getServerURL().length).replace(/\/$/, "");
    const query = this.action ? { ...get, action: this.action } : get;
    const text = signedText(path, { get: query, headers, post });
    return { signature: new ApiSignatureMaker().getSignature(text) };
  }
}

const SIGNING = [ApiTimestampMiddleware, ApiSignatureKeyMiddleware, ApiSignatureMiddleware];

export class ApiMiddlewaresFactory {
  createMiddlewares(
    method: ApiMethod,
    isUseKeyProtection = false,
    action?: string,
  ): AbstractApiRequestMiddleware[] {
    const middlewares = [ApiDefaultMiddleware, ...(isUseKeyProtection ? SIGNING : [])];
    return middlewares.map((Middleware) => new Middleware(method, action));
  }
}
