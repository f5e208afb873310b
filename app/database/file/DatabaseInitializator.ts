import type { LanguageType } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { DatabaseInstaller } from "./DatabaseInstaller";
import type { DatabasePathResolver } from "./DatabasePathResolver";

/** Installs the packaged databases unless all of them are there. */
export class DatabaseInitializator {
  constructor(
    private readonly systemLanguages: readonly LanguageType[],
    private readonly databasePathResolver: DatabasePathResolver,
    private readonly databaseInstaller: DatabaseInstaller,
  ) {}

  async initialize(): Promise<void> {
    const codes = this.systemLanguages.map(({ code }) => code);
    const installed = await Promise.all(
      codes.map((code) => this.databasePathResolver.isDatabaseInstalled(code)),
    );
    if (installed.includes(false)) await this.databaseInstaller.installForLanguageCodes(codes);
  }
}
