import { STORAGE_KEYS } from "../storage/STORAGE_KEYS";
import { StorageFactory } from "../storage/StorageFactory";

const NOBODY = -1;

/** ID of the signed-in user, or undefined if nobody is signed in. */
export function storedUserId(): number | undefined {
  const id = StorageFactory.getDefault().getNumber(STORAGE_KEYS.USER.ID, NOBODY);
  return id === NOBODY ? undefined : id;
}
