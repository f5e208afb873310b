import { network } from "../network/index.node";
import { send } from "./fetchTransport";
import type { Http } from "./types";

let sendFake: Http["send"] = send;

export const http = {
  async send(url, call) {
    if (!(await network.isConnected())) throw new TypeError("Network request failed");
    return sendFake(url, call);
  },
} satisfies Http;

/**
 * Sets the function that answers requests in a test. Call it without an argument to use real
 * servers again.
 */
export function fakeHttp(respond: Http["send"] = send): void {
  sendFake = respond;
}
