import { StorageFactory } from "@/core/storage/StorageFactory";

const KEY = "is_database_unchecked";

const storageOf = (code: string) => StorageFactory.getDefault().setLanguageCode(code);

/** Remembers which downloaded databases haven't been checked for damage yet. */
export const uncheckedDatabases = {
  add: (code: string) => storageOf(code).setBool(KEY, true),
  has: (code: string) => storageOf(code).getBool(KEY),
  delete: (code: string) => storageOf(code).remove(KEY),
};
