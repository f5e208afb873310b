import type { HttpAnswer } from "@/platform/http/types";
import { network } from "@/platform/network";
import { DefaultMessages } from "../errors/DefaultMessages";
import { type ApiErrorRecord, NO_ANSWER, NO_NETWORK } from "../errors/failures";
import type { ApiSendOptions } from "./ApiSendOptions";
import { bodyOf } from "./bodyOf";
import { masked } from "./masked";

export const unsentRecord = (error: unknown, options: ApiSendOptions): ApiErrorRecord => ({
  code: 0,
  message: String(error),
  url: "N/A",
  params: masked(options.params ?? {}),
});

export const refusedRecord = (
  { status, bytes }: HttpAnswer,
  url: string,
  { params }: ApiSendOptions,
): ApiErrorRecord => ({
  code: status,
  data: bodyOf(bytes),
  message: DefaultMessages.serverErrorMessage(),
  url,
  params: masked(params ?? {}),
  answerParams: masked(params ?? Object.fromEntries(new URL(url).searchParams)),
});

/** A text here comes before the one for the code: only "no network" has a better one. */
export async function unansweredRecord(url: string): Promise<ApiErrorRecord> {
  const isConnected = await network.isConnected();
  return {
    code: isConnected ? NO_ANSWER : NO_NETWORK,
    message: isConnected ? DefaultMessages.serverErrorMessage() : "",
    url,
    params: {},
  };
}
