export interface HttpCall {
  method: "GET" | "POST";
  headers?: Record<string, string>;
  body?: string | Uint8Array;
  signal?: AbortSignal;
  /** The total is absent when the server doesn't say how much will come. */
  onProgress?: (received: number, total: number | undefined) => void;
}

export interface HttpAnswer {
  status: number;
  /** Names in lower case. */
  headers: Record<string, string>;
  bytes: Uint8Array;
}

export interface Http {
  /**
   * Any status is an answer. Throws when there was none, or when it broke off; a cancelled call
   * throws an error named "AbortError".
   */
  send(url: string, call: HttpCall): Promise<HttpAnswer>;
}
