export interface Random {
  /** From 0 up to, but not including, 1. */
  next(): number;
  /** A new identifier in the form of a version 4 UUID, lower case. */
  uuid(): string;
}
