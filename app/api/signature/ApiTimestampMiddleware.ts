/*
 * Adds the clock's time divided by 1000 and rounded up: 1500 becomes 2.
 */
import { clock } from "@/platform/clock";
import { AbstractApiRequestMiddleware } from "./AbstractApiRequestMiddleware";

export class ApiTimestampMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { action_time: Math.ceil(clock.now() / 1000) };
  }
}
