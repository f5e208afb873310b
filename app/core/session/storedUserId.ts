import { STORAGE_KEYS } from "../storage/STORAGE_KEYS";
import { StorageFactory } from "../storage/StorageFactory";

const NOBODY = -1;

/** Who signed in on this device and has not signed out since; nothing when that is nobody. */
export function storedUserId(): number | undefined {
  const id = StorageFactory.getDefault().getNumber(STORAGE_KEYS.USER.ID, NOBODY);
  return id === NOBODY ? undefined : id;
}
