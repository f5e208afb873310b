import type { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { LANGUAGE_CONFIG_LIST } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { ProgressCallback } from "./ProgressCalculator";

type DatabaseWork = (database: Database, code: string, percentPassed: number) => Promise<unknown>;

/** Migrates data that an earlier version of the app has stored on the device. */
export abstract class MigrationItemAbstract {
  readonly deviceType: "common" | "android" | "ios" = "common";
  protected progressCallback?: ProgressCallback;

  abstract getVersion(): number;
  abstract up(): Promise<void>;

  /** True if the migration takes long enough to show its progress. */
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

  /**
   * Runs `work` for one installed database after another, because only one can be open at a time.
   */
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
