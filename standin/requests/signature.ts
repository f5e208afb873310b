import { createHmac } from "node:crypto";
import { SIGNATURE_SECRETS } from "../settings";
import type { Call, Fields } from "./Call";
import { HttpError } from "./responses";

const SECRETS: Record<string, string> = SIGNATURE_SECRETS;

/** The fields as the app signs them: sorted by name, with capitals before lower-case letters. */
const rendered = ({ signature: _, ...fields }: Fields) =>
  Object.keys(fields)
    .sort()
    .map((name) => `${encodeURIComponent(name)}=${encodeURIComponent(String(fields[name]))}`)
    .join("&");

const signedText = ({ path, query, body }: Call) =>
  `${path}?${[rendered(query), rendered(body)].filter(Boolean).join("&")}`;

/**
 * Rejects a request without a valid signature. The app reacts to the two error codes: it tries
 * another key, or asks for an update.
 */
export function checkSignature(call: Call, rejectedKeys: ReadonlySet<string>): void {
  const { key_id: keyId, signature, action_time: time } = call.fields;
  const key = String(keyId).toUpperCase();
  // Accepts the keys for production and demo servers: both have the same key ids.
  const secrets = ["PROD", "DEMO"].map((server) => SECRETS[`SIGNATURE_KEY_${server}_${key}`]);
  if (!secrets[0] || rejectedKeys.has(String(keyId)))
    throw new HttpError(403, "invalid_key_id", "The signature key isn't accepted.");
  const text = signedText(call);
  const valid = secrets.map((secret) =>
    createHmac("sha256", String(secret)).update(text).digest("hex"),
  );
  if (!time || !valid.includes(String(signature)))
    throw new HttpError(403, "invalid_signature", "The signature doesn't match the request.");
}
