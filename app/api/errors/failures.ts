import type { ApiParams } from "../ApiParams";
import { isRecord } from "./isRecord";

/** Error codes of requests that got no response. */
export const NO_NETWORK = -1;
export const NO_RESPONSE = 999;

/** Means that the server no longer accepts the learner's token. Can be anywhere in an error. */
export const INVALID_ACCESS = "invalid-access";

/** Whether there was no response. The server may still have received the request. */
export const isUnanswered = (failure: unknown): boolean =>
  isRecord(failure) && (failure.code === NO_NETWORK || failure.code === NO_RESPONSE);

/** Thrown if a request fails. */
export interface ApiErrorRecord {
  /** The HTTP status, one of the codes above, or 0 if the request is invalid. */
  code: number;
  /** The response body. */
  data?: unknown;
  message: string;
  url: string;
  /** Secrets are masked here and in `answerParams`. */
  params: ApiParams;
  answerParams?: ApiParams;
}

/** An error in the server's format, as also created by `ErrorManager.createError`. */
export interface NamedError {
  data: { error: string; error_description: string };
}

/**
 * The HTTP statuses for a timeout and for too many requests: the same request may succeed later.
 */
const POSTPONING_STATUSES: readonly unknown[] = [408, 429];

/**
 * Whether the server has rejected the request. False if the server is broken, or if a hotel's
 * network has responded instead.
 */
export const isRefusal = (failure: unknown): failure is ApiErrorRecord =>
  isRecord(failure) &&
  Number(failure.code) < 500 &&
  !POSTPONING_STATUSES.includes(failure.code) &&
  isRecord(failure.data) &&
  Boolean(failure.data.error);
