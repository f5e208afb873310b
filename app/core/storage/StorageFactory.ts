import { LocalStorage } from "./LocalStorage";

export class StorageFactory {
  /** A new instance each time: scoping it touches no one else's. */
  static getDefault(): LocalStorage {
    return new LocalStorage();
  }
}
