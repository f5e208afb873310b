import { ofServer } from "@/core/config/serverChoice";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { secureConfig } from "@/platform/secureConfig";

/** The keys for signing requests. Their IDs are sent to the server, but never their secrets. */
const ApiKeyProtectionConfig = {
  /** In the order in which they are tried. */
  keyIds: ["this", "static", "if"],

  getSecret(keyId: string): string {
    const prefix = ofServer({ production: "SIGNATURE_KEY_PROD", demo: "SIGNATURE_KEY_DEMO" });
    return secureConfig.get(`${prefix}_${keyId.toUpperCase()}`);
  },
} as const;

const CURRENT_KEY = "js_askmCurrentKey";

let instance: ApiSignatureKeysManager | undefined;

/** Chooses the key for signing requests. Rejected keys aren't tried again until the next launch. */
export class ApiSignatureKeysManager {
  private readonly failedKeys = new Set<string>();
  private currentKey: string | undefined;

  constructor(private readonly storage: LocalStorage) {
    this.currentKey = storage.getString(CURRENT_KEY) || this.chooseKey();
  }

  static getInstance(): ApiSignatureKeysManager {
    instance ??= new ApiSignatureKeysManager(StorageFactory.getDefault());
    return instance;
  }

  getKey(): string | undefined {
    return this.currentKey;
  }

  getSecret(): string | undefined {
    return this.currentKey && ApiKeyProtectionConfig.getSecret(this.currentKey);
  }

  /**
   * `keyId` is the key of a rejected request. If several requests were rejected at the same time,
   * it may have been replaced already.
   */
  markKeyFailed(keyId: string): void {
    this.failedKeys.add(keyId);
    if (keyId === this.currentKey) this.currentKey = this.chooseKey();
  }

  areAllKeysFailed(): boolean {
    return this.currentKey === undefined;
  }

  private chooseKey(): string | undefined {
    const key = ApiKeyProtectionConfig.keyIds.find((keyId) => !this.failedKeys.has(keyId));
    if (key) this.storage.setString(CURRENT_KEY, key);
    return key;
  }
}
