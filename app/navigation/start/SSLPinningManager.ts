import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { KeysStorage } from "@/core/config/KeysStorage";
import { LogFactory } from "@/core/logging/LogFactory";
import { certificatePinning } from "@/platform/certificatePinning";
import type { PinningFailure } from "@/platform/certificatePinning/types";

const pinnedDomain = () => APP_CONFIG.api.domain_production.replace(/:\d+$/, "");

let instance: SSLPinningManager | undefined;

/** Makes sure that connections to the production server use one of its known public keys. */
export class SSLPinningManager {
  validKeys: string[] = [];
  readonly invalidKeys = new Set<string>();
  readonly maxRetries = 3;
  currentRetry = 0;

  static getInstance(): SSLPinningManager {
    instance ??= new SSLPinningManager();
    return instance;
  }

  async init(): Promise<void> {
    certificatePinning.watchFailures((failure) => this.giveUpKeys(failure));
    await this.retryInitialization();
  }

  async retryInitialization(): Promise<void> {
    this.validKeys = KeysStorage.getSslPinningKeys().filter((key) => !this.invalidKeys.has(key));
    if (this.validKeys.length === 0) {
      LogFactory.getOuter().error("No valid SSL pinning keys remaining");
      return;
    }
    await this.tryInitializeWithKeys(this.validKeys);
  }

  async tryInitializeWithKeys(keys: readonly string[]): Promise<boolean> {
    try {
      await certificatePinning.initialize(pinnedDomain(), keys);
      return true;
    } catch (error) {
      const message = (error instanceof Error && error.message) || "Unknown error";
      LogFactory.getOuter().error(`SSL Pinning initialization error: ${message}`);
      return false;
    }
  }

  /** The failure doesn't say which key was wrong, so all current keys become invalid. */
  private giveUpKeys({ message = "", serverHostname }: PinningFailure): void {
    for (const key of this.validKeys) this.invalidKeys.add(key);
    const keys = [...this.invalidKeys].join(", ");
    LogFactory.getOuter().error(
      `SSL Pinning error: ${message}; Server: ${serverHostname}; Invalid keys: ${keys}`,
    );
    if (this.currentRetry >= this.maxRetries) return;
    this.currentRetry += 1;
    void this.retryInitialization();
  }
}
