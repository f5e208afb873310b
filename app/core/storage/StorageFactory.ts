import { LocalStorage } from "./LocalStorage";

export class StorageFactory {
  /**
   * Returns a new instance each time, because callers limit it to one learner or language
   * (`setUserId`, `setLanguageCode`).
   */
  static getDefault(): LocalStorage {
    return new LocalStorage();
  }
}
