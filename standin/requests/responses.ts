/** Thrown while a request is being handled; the server then sends it as an error response. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    description: string,
  ) {
    super(description);
  }
}

/** A response that isn't JSON. */
export class FileResponse {
  constructor(
    readonly bytes: Uint8Array,
    readonly type = "application/octet-stream",
    readonly headers: Record<string, string> = {},
  ) {}
}

export interface HttpResponse {
  status: number;
  headers: Record<string, string>;
  body: Uint8Array;
}

const asJson = (status: number, value: unknown): HttpResponse => ({
  status,
  headers: { "content-type": "application/json; charset=utf-8" },
  body: Buffer.from(JSON.stringify(value ?? { success: true })),
});

const asError = (status: number, error: string, error_description: string): HttpResponse =>
  asJson(status, { error, error_description });

/** Converts what a handler returns or throws into a response. */
export async function responseOf(handle: () => unknown): Promise<HttpResponse> {
  try {
    const value = await handle();
    if (!(value instanceof FileResponse)) return asJson(200, value);
    return {
      status: 200,
      headers: { "content-type": value.type, ...value.headers },
      body: value.bytes,
    };
  } catch (error) {
    if (error instanceof HttpError) return asError(error.status, error.code, error.message);
    console.error("The local server failed to handle a request:", error);
    return asError(500, "server-error", String(error));
  }
}
