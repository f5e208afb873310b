import type { FileSystem } from "@/core/files/FileSystem";
import type { LanguageType } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { DatabasePathResolver } from "./DatabasePathResolver";

/** For builds that come with their databases; those for Android download them. */
export class DatabaseInstaller {
  constructor(
    private readonly fileSystem: FileSystem,
    private readonly pathResolver: DatabasePathResolver,
  ) {}

  async installForLanguageCodes(codes: readonly string[]): Promise<void> {
    const directory = this.pathResolver.getInstalledDatabaseDirectory();
    if (!(await this.fileSystem.exists(directory)))
      await this.fileSystem.createDirectory(directory);
    for (const code of codes) {
      await this.fileSystem.copyAsset(
        this.pathResolver.getInitialDatabaseFilePath(code),
        this.pathResolver.getPathToInstalledFileForLanguageCode(code),
      );
    }
  }
}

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

/** Android gets its databases by download alone. */
export class DatabaseInitializatorAndroid {
  async initialize(): Promise<void> {}
}
