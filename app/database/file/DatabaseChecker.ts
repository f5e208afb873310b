import type { LanguageType } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { DatabasePathResolver } from "./DatabasePathResolver";

export class DatabaseChecker {
  constructor(
    readonly acceptedLanguages: readonly LanguageType[],
    private readonly pathResolver: DatabasePathResolver,
  ) {}

  /** Only whole files reach their place, so any file there counts. */
  isInstalledForLanguage(code: string): Promise<boolean> {
    return this.pathResolver.isDatabaseInstalled(code);
  }
}
