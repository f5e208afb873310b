/** What an answer says: its JSON, or its text where it is none; nothing when it is empty. */
export function bodyOf(bytes: Uint8Array): unknown {
  if (!bytes.length) return;
  const text = new TextDecoder().decode(bytes);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
