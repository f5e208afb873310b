/*
 * Cuts an already complete response down to the one span of bytes that a Range header names; a
 * header in another form, such as one with several ranges, gets the full body.
 */
import type { HttpResponse } from "./responses";

const RANGE = /^bytes=(\d*)-(\d*)$/;

/** Returns only the requested bytes of a sound or video, which players need in order to seek. */
export function partOf(response: HttpResponse, asked: string | undefined): HttpResponse {
  const { status, headers, body } = response;
  const isWhole = status !== 200 || "content-encoding" in headers;
  if (isWhole || !/^(audio|video)\//.test(headers["content-type"] ?? "")) return response;
  const [, from, to] = RANGE.exec(asked ?? "") ?? [];
  const all = { ...headers, "accept-ranges": "bytes" };
  if (!from && !to) return { status, headers: all, body };
  const last = body.length - 1;
  // Of 1000 bytes, "bytes=-200" gives 800 to 999, "bytes=900-5000" gives 900 to 999, and
  // "bytes=1000-" starts past the end and gets 416.
  const start = from ? Number(from) : Math.max(0, body.length - Number(to));
  const end = from && to ? Math.min(Number(to), last) : last;
  if (start > end)
    return {
      status: 416,
      headers: { ...all, "content-range": `bytes */${body.length}` },
      body: new Uint8Array(),
    };
  return {
    status: 206,
    headers: { ...all, "content-range": `bytes ${start}-${end}/${body.length}` },
    body: body.subarray(start, end + 1),
  };
}
