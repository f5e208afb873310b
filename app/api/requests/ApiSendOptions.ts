import type { HttpCall } from "@/platform/http/types";
import { random } from "@/platform/random";
import type { ApiParams } from "../ApiParams";

/** "POST_DATA" is sent like "POST". */
export type ApiMethod = "GET" | "POST" | "POST_DATA";

export interface ApiSendOptions {
  method: ApiMethod;
  /** The request body. GET requests have none. */
  params?: ApiParams;
  headers: Record<string, string>;
}

const FORM = "multipart/form-data";

/** Encodes parameters as a form. Servers reject forms whose header doesn't name the boundary. */
function formOf(params: ApiParams): Pick<HttpCall, "headers" | "body"> {
  const boundary = random.uuid();
  const fields = Object.entries(params).map(([name, value]) => {
    const text = typeof value === "string" ? value : JSON.stringify(value);
    return `--${boundary}\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${text}\r\n`;
  });
  return {
    headers: { "Content-Type": `${FORM}; boundary=${boundary}` },
    body: `${fields.join("")}--${boundary}--\r\n`,
  };
}

/**
 * Creates the HTTP request. Throws if the URL is invalid or the parameters can't be converted to
 * JSON.
 */
export function httpCallOf(url: string, { method, params, headers }: ApiSendOptions): HttpCall {
  new URL(url);
  if (method === "GET") return { method, headers };
  if (headers["Content-Type"] === FORM) {
    const form = formOf(params ?? {});
    return { method: "POST", headers: { ...headers, ...form.headers }, body: form.body };
  }
  return {
    method: "POST",
    headers: { "Content-Type": "application/json", ...headers },
    body: JSON.stringify(params ?? {}),
  };
}
