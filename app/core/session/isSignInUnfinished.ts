import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";

/** Whether the server has accepted the sign-in, but the learner's data hasn't been loaded yet. */
export const isSignInUnfinished = (): boolean =>
  StorageFactory.getDefault().getString(STORAGE_KEYS.USER.TMP_DATA) !== "";
