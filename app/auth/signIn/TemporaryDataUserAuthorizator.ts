import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import type { ApiUserDataType } from "@/sync/requests/UserDataAnswer";
import type { Authorizator } from "./UserAuthorizator";

/** Leaves the download and everything after it to the login progress, where the learner sees it. */
export class TemporaryDataUserAuthorizator implements Authorizator {
  async authorize(user: ApiUserDataType): Promise<void> {
    const storage = StorageFactory.getDefault();
    storage.setNumber(STORAGE_KEYS.USER.ID, Number(user.user_id));
    storage.setString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE, user.primary_lang);
    storage.setAny(STORAGE_KEYS.USER.TMP_DATA, user);
  }
}
