import type { ApiParams } from "../ApiParams";

/** Codes of calls that got no answer. */
export const NO_NETWORK = -1;
export const NO_ANSWER = 999;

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
