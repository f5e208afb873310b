import { md5Hex } from "@/platform/hash";
import { secureConfig } from "@/platform/secureConfig";
import { DeviceInfo } from "./DeviceInfo";
import { ofServer } from "./serverChoice";

const keyOfServer = (name: string): string =>
  secureConfig.get(ofServer({ production: `${name}_PROD`, demo: `${name}_DEMO` }));

/** Keys, and URLs of external services, from the build's settings. */
export class KeysStorage {
  static getInstabugAppToken(): string {
    return secureConfig.get("INSTABUG_APP_TOKEN_ANDROID");
  }

  static getOneSignalAppId(): string {
    return keyOfServer("ONESIGNAL_APP_ID");
  }

  /** Empty on emulators, so that they don't influence recommendations. */
  static getRecombeeData(): [databaseId: string, token: string] {
    if (DeviceInfo.isEmulator()) return ["", ""];
    return [keyOfServer("RECOMBEE_KEY"), keyOfServer("RECOMBEE_SECRET")];
  }

  static getRudderstackData(): [writeKey: string, address: string] {
    return [keyOfServer("RUDDERSTACK_KEY"), keyOfServer("RUDDERSTACK_URL")];
  }

  static getSslPinningKeys(): string[] {
    return secureConfig.get("SSL_KEYS").split("||");
  }

  static getYouTubeSourceURL(): string {
    return secureConfig.get("YOUTUBE_PLAYER_SOURCE_URL");
  }

  /** The decryption key for the archive with this name. Computed each time, never stored. */
  static getArchivesEncryptionKey(archiveName: string): string {
    return md5Hex(md5Hex(archiveName + secureConfig.get("ARCHIVE_ENCRYPTION_SALT"))).slice(8, 24);
  }
}
