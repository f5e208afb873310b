import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { serverHost } from "@/core/config/serverChoice";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import type { LanguageHelper } from "@/i18n/LanguageHelper";

export class ApiConfig {
  constructor(private readonly languageHelper: LanguageHelper) {}

  /** The first part of the URLs of all API requests for this language pair. */
  getBaseUrl(): string {
    const linkPart = this.languageHelper.getLinkPart();
    return `${ApiConfig.getServerURL()}/${linkPart}/api/mobile/${ApiConfig.getRevision()}`;
  }

  static getServerURL(): string {
    return APP_CONFIG.api.protocol + ApiConfig.getDomain();
  }

  static getDomain(): string {
    return serverHost();
  }

  /** The API version. Developers can choose another version without a new build. */
  static getRevision(): string {
    const chosen = StorageFactory.getDefault().getString(STORAGE_KEYS.DEV_TOOLS.CURRENT_REVISION);
    return chosen || APP_CONFIG.api.revision;
  }
}
