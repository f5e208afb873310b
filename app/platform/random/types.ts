export interface Random {
  /** From 0 up to, but not including, 1. */
  next(): number;
  /** Returns a new UUID (version 4) in lower case. */
  uuid(): string;
}
