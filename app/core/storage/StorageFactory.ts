import { LocalStorage } from "./LocalStorage";

export class StorageFactory {
  /** Returns a new instance each time, so that callers can scope it. */
  static getDefault(): LocalStorage {
    return new LocalStorage();
  }
}
