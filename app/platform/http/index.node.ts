import { network } from "../network/index.node";
import { send } from "./fetchTransport";
import type { Http } from "./types";

let sendHeld: Http["send"] = send;

export const http = {
  async send(url, call) {
    if (!(await network.isConnected())) throw new TypeError("Network request failed");
    return sendHeld(url, call);
  },
} satisfies Http;

/**
 * Sets the function that answers requests in a test. Call it without an argument to use real
 * servers again.
 */
export function holdHttp(answer: Http["send"] = send): void {
  sendHeld = answer;
}
