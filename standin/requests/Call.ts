import type { IncomingMessage } from "node:http";
import { pairOfLink } from "../content/pairs";
import { HttpError } from "./responses";

export type Fields = Record<string, unknown>;

export interface Call {
  method: string;
  /** The URL's path without the trailing slash, as the app signs it. */
  path: string;
  /** The endpoint, such as "access" or "forgot-password/send". */
  endpoint: string;
  /** The language pair that the URL names, such as "es-en". */
  pair: string;
  /** Empty for endpoints that do one thing only. */
  action: string;
  query: Fields;
  body: Fields;
  /** Query and body together. */
  fields: Fields;
  bearer: string | undefined;
}

/** "/ja/english/api/mobile/313100/access/": the language part can contain a slash. */
const ADDRESS = /^\/(?<link>.+)\/api\/mobile\/(?<revision>[^/]+)\/(?<endpoint>.+?)\/?$/;

export async function readBody(request: IncomingMessage): Promise<Fields> {
  const pieces: Buffer[] = [];
  try {
    for await (const piece of request) pieces.push(piece);
  } catch {
    throw new HttpError(
      400,
      "broken-off",
      "The connection closed before the whole request body had arrived.",
    );
  }
  const bytes = Buffer.concat(pieces);
  const type = request.headers["content-type"] ?? "";
  if (type.startsWith("multipart/form-data")) return readForm(new Uint8Array(bytes), type);
  const text = bytes.toString("utf8").trim();
  if (!text.startsWith("{")) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    throw new HttpError(400, "unreadable-body", "The request body isn't valid JSON.");
  }
}

async function readForm(bytes: Uint8Array<ArrayBuffer>, type: string): Promise<Fields> {
  try {
    const form: unknown = await new Response(bytes, {
      headers: { "content-type": type },
    }).formData();
    return Object.fromEntries(form as Iterable<[string, unknown]>);
  } catch {
    throw new HttpError(
      400,
      "unreadable-body",
      "The form can't be read: its boundary is missing or wrong.",
    );
  }
}

/** Returns undefined if the URL isn't part of the app's API. */
export async function readCall(request: IncomingMessage, url: URL): Promise<Call | undefined> {
  const parts = ADDRESS.exec(url.pathname)?.groups;
  if (!parts?.link || !parts.endpoint) return;
  const pair = pairOfLink(parts.link);
  if (!pair)
    throw new HttpError(404, "unknown-language", `There is no language pair "${parts.link}".`);
  const query = Object.fromEntries(url.searchParams);
  const body = await readBody(request);
  return {
    method: request.method ?? "GET",
    path: url.pathname.replace(/\/$/, ""),
    endpoint: parts.endpoint,
    pair,
    action: query.action ?? "",
    query,
    body,
    fields: { ...query, ...body },
    bearer: request.headers.authorization?.replace(/^Bearer /, ""),
  };
}
