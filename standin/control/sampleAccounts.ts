export const SAMPLE_PASSWORD = "learn123";

/** The accounts that exist from the start. Ids below 1000 are reserved for them. */
export const SAMPLE_ACCOUNTS = [
  { id: 11, name: "Ana", pair: "es-en", about: "a new learner of Spanish" },
  {
    id: 12,
    name: "Ben",
    pair: "es-en",
    about: "in the middle of everything, learns Spanish",
    isBusy: true,
  },
  { id: 13, name: "Cleo", pair: "ja-en", about: "learns Japanese" },
  { id: 14, name: "Diego", pair: "en-es", about: "speaks Spanish and learns English" },
].map((account) => ({
  isBusy: false,
  ...account,
  email: `${account.name.toLowerCase()}@example.com`,
  password: SAMPLE_PASSWORD,
}));
