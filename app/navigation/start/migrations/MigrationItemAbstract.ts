import type { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { LANGUAGE_CONFIG_LIST } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { ProgressCallback } from "./ProgressCalculator";

type DatabaseWork = (database: Database, code: string, percentPassed: number) => Promise<unknown>;

/** One conversion of what an earlier version of the application left on the device. */
export abstract class MigrationItemAbstract {
  readonly deviceType: "common" | "android" | "ios" = "common";
  protected progressCallback?: ProgressCallback;

  abstract getVersion(): number;
  abstract up(): Promise<void>;

  /** True for work that is long enough to show its progress. */
  isExtensive(): boolean {
    return false;
  }

  isAllowed(): boolean {
    return this.deviceType !== "ios";
  }

  setProgressCallback(progressCallback: ProgressCallback): this {
    this.progressCallback = progressCallback;
    return this;
  }

  /** One after another: only one database can be open. */
  async applyForAllDatabases(work: DatabaseWork): Promise<void> {
    const checker = DatabaseFactory.getChecker();
    const codes = this.getLanguagesCodes();
    for (const [position, code] of codes.entries()) {
      if (!(await checker.isInstalledForLanguage(code))) continue;
      const percentPassed = Math.floor((position * 100) / codes.length);
      await work(await DatabaseFactory.getDatabase(code), code, percentPassed);
    }
  }

  getLanguagesCodes(): string[] {
    return LANGUAGE_CONFIG_LIST.map(({ code }) => code);
  }
}
