/** English text, exactly as the code has it, to the text that the learner sees. */
export type Dictionary = Readonly<Record<string, string>>;

/** By the learner's language. Each is loaded when it is asked for: a learner needs one. */
export const DICTIONARIES = {
  en: async () => (await import("./en")).en(),
  es: async () => (await import("./es")).es(),
  it: async () => (await import("./it")).it(),
  ja: async () => (await import("./ja")).ja(),
  ko: async () => (await import("./ko")).ko(),
  pt: async () => (await import("./pt")).pt(),
  ru: async () => (await import("./ru")).ru(),
  zh: async () => (await import("./zh")).zh(),
} satisfies Record<string, () => Promise<Dictionary>>;
