import type { Haptics } from "./types";

export const haptics = { trigger: () => {} } satisfies Haptics;
