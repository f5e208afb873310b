import { StringHelper } from "@/core/helpers/StringHelper";
import { failureJson } from "@/core/logging/failureJson";
import type { OuterLog } from "@/core/logging/OuterLog";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { http } from "@/platform/http";
import { IdleTimeout } from "@/platform/http/IdleTimeout";
import type { HttpCall, HttpResponse } from "@/platform/http/types";
import type { ApiErrorRecord } from "../errors/failures";
import { isRecord } from "../errors/isRecord";
import { noteServerTime } from "../serverClock";
import { type ApiSendOptions, httpCallOf } from "./ApiSendOptions";
import { bodyOf, refusedRecord, unansweredRecord, unsentRecord } from "./errorRecords";

/** Called with the progress of the download in percent, as a whole number. */
export type OnPercentage = (percentage: number) => void;

const LONGEST_LOGGED_RECORD = 1500;
const OPENING_BRACE = 0x7b;

/** Sends requests to the server and reads the responses. */
export class ApiFetcher {
  private logger: OuterLog | undefined;
  private isBinaryResponseData = false;
  private longestSilence: number | undefined;
  private cancelHandle: AbortController | undefined;

  setLogger(logger: OuterLog): this {
    this.logger = logger;
    return this;
  }

  setIsBinaryData(isBinary: boolean): this {
    this.isBinaryResponseData = isBinary;
    return this;
  }

  setLongestSilence(milliseconds?: number): this {
    this.longestSilence = milliseconds;
    return this;
  }

  /**
   * Resolves to the response body, as JSON or bytes, or to undefined if the request was canceled or
   * the response is empty. Throws an `ApiErrorRecord` if the request fails.
   */
  async fetch(url: string, options: ApiSendOptions, onPercentage?: OnPercentage): Promise<unknown> {
    let call: HttpCall;
    try {
      call = httpCallOf(url, options);
    } catch (error) {
      throw this.logged(unsentRecord(error, options));
    }
    const response = await this.send(url, call, onPercentage);
    if (!response) return;
    if (response.status < 200 || response.status > 299)
      throw this.logged(await refusedRecord(response, url, options));
    const { bytes } = response;
    if (!bytes.length) return;
    if (this.isBinaryResponseData && bytes[0] !== OPENING_BRACE) return bytes;
    const body = await bodyOf(bytes);
    // The server sends some errors with a success status, even in place of an archive.
    if (isRecord(body) && body.error)
      throw this.logged(await refusedRecord(response, url, options));
    return this.isBinaryResponseData ? bytes : body;
  }

  cancel(): void {
    this.cancelHandle?.abort();
  }

  /** Resolves to undefined if the request was canceled. */
  private async send(
    url: string,
    call: HttpCall,
    onPercentage?: OnPercentage,
  ): Promise<HttpResponse | undefined> {
    const cancelHandle = new AbortController();
    this.cancelHandle = cancelHandle;
    const { signal } = cancelHandle;
    const idleTimeout = new IdleTimeout(() => cancelHandle.abort(), this.longestSilence);
    const onProgress = (received: number, total?: number) => {
      idleTimeout.restart();
      if (total) onPercentage?.(Math.round((received * 100) / total));
    };
    const sentAt = clock.now();
    try {
      const response = await http.send(url, { ...call, signal, onProgress });
      // Not for GET requests: files may come from a cache, with an old `Date` header.
      if (call.method === "POST") noteServerTime(response.headers.date, sentAt);
      return response;
    } catch (error) {
      if (signal.aborted && !idleTimeout.hasEnded) {
        this.logger?.log(`Request was cancelled: ${url}`, [LogTag.API]);
        return;
      }
      this.logger?.warning(`The server didn't respond: ${error}`, [LogTag.API]);
      throw this.logged(await unansweredRecord(url));
    } finally {
      idleTimeout.stop();
    }
  }

  private logged(record: ApiErrorRecord): ApiErrorRecord {
    const json = StringHelper.limitedText(failureJson(record), LONGEST_LOGGED_RECORD);
    this.logger?.error(json, [LogTag.API]);
    return record;
  }
}
