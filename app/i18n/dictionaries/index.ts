/** Translations by the English text, exactly as it appears in the code. */
export type Dictionary = Readonly<Record<string, string>>;

/** For each language of learners, a function that loads its dictionary when it is needed. */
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
