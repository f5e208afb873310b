import { StorageFactory } from "@/core/storage/StorageFactory";

/** When the rows that all learners of a language pair share were last exchanged. */
export const SHARED_DATE_KEYS = {
  DEFINITIONS: "definitions_last_sync_date",
  JAPANESE_MAPPING: "mappings_last_sync_date",
} as const;

/** They lie outside the pair's file: the next one would lack all that the last one was given. */
export function forgetSharedDates(code: string): void {
  const storage = StorageFactory.getDefault().setLanguageCode(code);
  for (const key of Object.values(SHARED_DATE_KEYS)) storage.remove(key);
}
