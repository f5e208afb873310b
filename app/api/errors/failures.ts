import type { ApiParams } from "../ApiParams";
import { isRecord } from "./isRecord";

/** Codes of calls that got no answer. */
export const NO_NETWORK = -1;
export const NO_ANSWER = 999;

/** The server knows this learner's access no more. The words may stand anywhere in its answer. */
export const INVALID_ACCESS = "invalid-access";

/** Nobody knows then whether the server has heard the question. */
export const isUnanswered = (failure: unknown): boolean =>
  isRecord(failure) && (failure.code === NO_NETWORK || failure.code === NO_ANSWER);

/** What the transport throws for each failed call. */
export interface ApiErrorRecord {
  /** The answer's HTTP status, one of the codes above, or 0 when nothing could be sent. */
  code: number;
  /** The answer's body. */
  data?: unknown;
  message: string;
  url: string;
  /** Secrets are masked here and in `answerParams`. */
  params: ApiParams;
  answerParams?: ApiParams;
}

/** What the server says is wrong, or what a manager says in the same words. */
export interface NamedError {
  data: { error: string; error_description: string };
}

/** Too slow, too many calls: the same may be granted later. */
const POSTPONING_STATUSES: readonly unknown[] = [408, 429];

/** Whether the server itself said no; a broken server or a hotel's network doesn't count. */
export const isRefusal = (failure: unknown): failure is ApiErrorRecord =>
  isRecord(failure) &&
  Number(failure.code) < 500 &&
  !POSTPONING_STATUSES.includes(failure.code) &&
  isRecord(failure.data) &&
  Boolean(failure.data.error);
