/*
 * Passes requests straight to the transport, without checking the connection first.
 */
import { send } from "./fetchTransport";
import type { Http } from "./types";

export const http = { send } satisfies Http;
