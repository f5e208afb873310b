import type { HttpResponse } from "@/platform/http/types";
import { network } from "@/platform/network";
import { decodeUtf8 } from "@/platform/utf8";
import type { ApiParams } from "../ApiParams";
import { DefaultMessages } from "../errors/DefaultMessages";
import { type ApiErrorRecord, NO_NETWORK, NO_RESPONSE } from "../errors/failures";
import type { ApiSendOptions } from "./ApiSendOptions";
import { parseJson } from "./parseJson";

/** Parses a response body. Returns the text if it isn't JSON, or undefined if it is empty. */
export async function bodyOf(bytes: Uint8Array): Promise<unknown> {
  if (!bytes.length) return;
  const text = await decodeUtf8(bytes);
  try {
    return await parseJson(text);
  } catch {
    return text;
  }
}

const SECRETS = new Set([
  "password",
  "confirmed",
  "current_password",
  "new_password",
  "confirm_password",
  "client_secret",
  "refresh_token",
  "current_refresh_token",
  "code",
  "identity_token",
]);
const MASK = "********";

/** Hides passwords, tokens and other secrets, because error records are logged. */
export const masked = (params: ApiParams): ApiParams =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, SECRETS.has(name) ? MASK : value]),
  );

export const unsentRecord = (error: unknown, options: ApiSendOptions): ApiErrorRecord => ({
  code: 0,
  message: String(error),
  url: "N/A",
  params: masked(options.params ?? {}),
});

export const refusedRecord = async (
  { status, bytes }: HttpResponse,
  url: string,
  { params }: ApiSendOptions,
): Promise<ApiErrorRecord> => ({
  code: status,
  data: await bodyOf(bytes),
  message: DefaultMessages.serverErrorMessage(),
  url,
  params: masked(params ?? {}),
  answerParams: masked(params ?? Object.fromEntries(new URL(url).searchParams)),
});

/**
 * Describes a request without a response. If the device is offline, the message is left empty:
 * `readFailure` then uses its own message.
 */
export async function unansweredRecord(url: string): Promise<ApiErrorRecord> {
  const isConnected = await network.isConnected();
  return {
    code: isConnected ? NO_RESPONSE : NO_NETWORK,
    message: isConnected ? DefaultMessages.serverErrorMessage() : "",
    url,
    params: {},
  };
}
