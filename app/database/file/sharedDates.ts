import { StorageFactory } from "@/core/storage/StorageFactory";

/** The storage keys for the sync dates of data that all learners of a language pair share. */
export const SHARED_DATE_KEYS = {
  DEFINITIONS: "definitions_last_sync_date",
  JAPANESE_MAPPING: "mappings_last_sync_date",
} as const;

/**
 * Resets the sync dates of shared data. Call this when a database file is replaced: otherwise, the
 * changes that the old file had received wouldn't be requested again.
 */
export function forgetSharedDates(code: string): void {
  const storage = StorageFactory.getDefault().setLanguageCode(code);
  for (const key of Object.values(SHARED_DATE_KEYS)) storage.remove(key);
}
