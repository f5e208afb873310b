import { APP_CONFIG, APP_DOMAIN_PRODUCTION } from "@/core/config/APP_CONFIG";
import { DevTools } from "@/core/developer/DevTools";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { secureConfig } from "@/platform/secureConfig";

export interface DeveloperAccount {
  /** Only used to choose the account's picture. */
  id: number;
  login: string;
  password: string;
  /** What the account is for. */
  info: string;
}

/** Test accounts for the server of this build, read from the build's settings. */
export class FastLoginUsers {
  getAccounts(): DeveloperAccount[] {
    if (!DevTools.getCurrent()) return [];
    const isProduction = APP_CONFIG.app.domain === APP_DOMAIN_PRODUCTION;
    const name = `DEVELOPER_ACCOUNTS_${isProduction ? "PROD" : "DEMO"}`;
    try {
      return JSON.parse(secureConfig.get(name) || "[]");
    } catch {
      // Don't log the error itself: it would contain passwords.
      LogFactory.getOuter().error(`The setting ${name} is no JSON`, [LogTag.AUTH]);
      return [];
    }
  }
}
