export type ErrorCode = string | number;

/** Reads one of the shapes in which errors arrive. */
export abstract class ApiErrorBodyConverter {
  protected body: Record<string, unknown> = {};

  setError(body: Record<string, unknown>): this {
    this.body = body;
    return this;
  }

  abstract getCode(): ErrorCode | undefined;
  abstract getText(): string | undefined;
}

/** The text, unless it is blank or no text at all. */
export const filled = (value: unknown): string | undefined =>
  typeof value === "string" && value.trim() ? value : undefined;

export const codeOf = (value: unknown): ErrorCode | undefined =>
  typeof value === "string" || typeof value === "number" ? value : undefined;
