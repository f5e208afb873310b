import type { Random } from "./types";

export const random = {
  next: () => Math.random(),
  // Browsers offer this function only in secure contexts, such as HTTPS pages or localhost.
  uuid: () => crypto.randomUUID(),
} satisfies Random;
