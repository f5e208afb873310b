/** The JSON text of an `Error` would be "{}": its message is no field of its own. */
const withMessage = (_key: string, value: unknown) =>
  value instanceof Error ? { ...value, message: value.message } : value;

/** Whatever was thrown as JSON text, for logs. */
export function failureJson(failure: unknown): string {
  try {
    return JSON.stringify(failure, withMessage) ?? String(failure);
  } catch {
    return String(failure);
  }
}
