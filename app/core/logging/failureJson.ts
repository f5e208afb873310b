/** Adds the message of an `Error`, which `JSON.stringify` leaves out. */
const withMessage = (_key: string, value: unknown) =>
  value instanceof Error ? { ...value, message: value.message } : value;

/** Converts any thrown value to JSON for logs. */
export function failureJson(failure: unknown): string {
  try {
    return JSON.stringify(failure, withMessage) ?? String(failure);
  } catch {
    return String(failure);
  }
}
