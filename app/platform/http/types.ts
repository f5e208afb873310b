export interface HttpCall {
  method: "GET" | "POST";
  headers?: Record<string, string>;
  body?: string | Uint8Array;
  signal?: AbortSignal;
  /** `total` is undefined if the length is unknown, for example of a compressed response. */
  onProgress?: (received: number, total: number | undefined) => void;
}

export interface HttpResponse {
  status: number;
  /** The names are in lower case. */
  headers: Record<string, string>;
  bytes: Uint8Array;
}

export interface Http {
  /**
   * Resolves whatever the status is. Throws if there is no response or only a part of it. If the
   * request was canceled, the error's name is "AbortError".
   */
  send(url: string, call: HttpCall): Promise<HttpResponse>;
}
