import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";

/** The server has let the learner in, but their data isn't here yet: the login progress brings it. */
export const isSignInUnfinished = (): boolean =>
  StorageFactory.getDefault().getString(STORAGE_KEYS.USER.TMP_DATA) !== "";
