import type { HttpCall } from "@/platform/http/types";

/** Returns the fields in a request's body, which is either JSON or a form. */
export function fieldsOf({ body }: HttpCall) {
  const text = String(body ?? "{}");
  if (text.startsWith("{")) return JSON.parse(text);
  const fields = text.matchAll(/name="(.+)"\r\n\r\n(.*)\r\n/g);
  return Object.fromEntries([...fields].map(([, name, value]) => [name, value]));
}
