import type { LanguageType } from "@/i18n/LANGUAGE_CONFIG_LIST";
import { files } from "@/platform/files";
import type { DatabasePathResolver } from "./DatabasePathResolver";

export class DatabaseChecker {
  constructor(
    readonly acceptedLanguages: readonly LanguageType[],
    private readonly pathResolver: DatabasePathResolver,
  ) {}

  /**
   * Whether the language pair's database is on the device. Empty files, which earlier versions of
   * the app left behind, don't count.
   */
  async isInstalledForLanguage(code: string): Promise<boolean> {
    if (!(await this.pathResolver.isDatabaseInstalled(code))) return false;
    return (await files.size(this.pathResolver.getPathToInstalledFileForLanguageCode(code))) > 0;
  }
}
