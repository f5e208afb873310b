import type { HttpCall } from "@/platform/http/types";
import type { ApiParams } from "../ApiParams";

/** "POST_DATA" travels like a "POST". */
export type ApiMethod = "GET" | "POST" | "POST_DATA";

export interface ApiSendOptions {
  method: ApiMethod;
  /** The body; a GET has none. */
  params?: ApiParams;
  headers: Record<string, string>;
}

/** Throws when the address is none, or when the parameters can't be written. */
export function httpCallOf(url: string, { method, params, headers }: ApiSendOptions): HttpCall {
  new URL(url);
  if (method === "GET") return { method, headers };
  return {
    method: "POST",
    headers: { "Content-Type": "application/json", ...headers },
    body: JSON.stringify(params ?? {}),
  };
}
