import { AbstractApiRequestMiddleware } from "./AbstractApiRequestMiddleware";

/** The server's number for this application. */
const PLATFORM = 4;

export class ApiDefaultMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { platform: PLATFORM };
  }
}
