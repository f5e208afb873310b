import { createHmac } from "node:crypto";
import { SIGNATURE_SECRETS } from "../settings";
import { Refusal } from "./answers";
import type { Call, Fields } from "./Call";

const SECRETS: Record<string, string> = SIGNATURE_SECRETS;

/** By code unit, as `sort` does it: "Z" comes before "a". */
const rendered = ({ signature: _, ...fields }: Fields) =>
  Object.keys(fields)
    .sort()
    .map((name) => `${encodeURIComponent(name)}=${encodeURIComponent(String(fields[name]))}`)
    .join("&");

const signedText = ({ path, query, body }: Call) =>
  `${path}?${[rendered(query), rendered(body)].filter(Boolean).join("&")}`;

/** Refuses a call without a valid signature, in the words that make applications change the key. */
export function checkSignature(call: Call, rejectedKeys: ReadonlySet<string>): void {
  const { key_id: keyId, signature, action_time: time } = call.fields;
  const key = String(keyId).toUpperCase();
  // The address doesn't tell for which server an application was built.
  const secrets = ["PROD", "DEMO"].map((server) => SECRETS[`SIGNATURE_KEY_${server}_${key}`]);
  if (!secrets[0] || rejectedKeys.has(String(keyId)))
    throw new Refusal(403, "invalid_key_id", "The signature key isn't accepted.");
  const text = signedText(call);
  const valid = secrets.map((secret) =>
    createHmac("sha256", String(secret)).update(text).digest("hex"),
  );
  if (!time || !valid.includes(String(signature)))
    throw new Refusal(403, "invalid_signature", "The signature doesn't fit the request.");
}
