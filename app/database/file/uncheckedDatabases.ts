import { StorageFactory } from "@/core/storage/StorageFactory";

const KEY = "is_database_unchecked";

const storageOf = (code: string) => StorageFactory.getDefault().setLanguageCode(code);

/** Files of language pairs that came since, and that nobody has read through. */
export const uncheckedDatabases = {
  add: (code: string) => storageOf(code).setBool(KEY, true),
  has: (code: string) => storageOf(code).getBool(KEY),
  delete: (code: string) => storageOf(code).remove(KEY),
};
