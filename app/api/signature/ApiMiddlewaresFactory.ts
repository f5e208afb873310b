import type { ApiMethod } from "../requests/ApiSendOptions";
import type { AbstractApiRequestMiddleware } from "./AbstractApiRequestMiddleware";
import { ApiDefaultMiddleware } from "./ApiDefaultMiddleware";
import { ApiSignatureKeyMiddleware } from "./ApiSignatureKeyMiddleware";
import { ApiSignatureMiddleware } from "./ApiSignatureMiddleware";
import { ApiTimestampMiddleware } from "./ApiTimestampMiddleware";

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
