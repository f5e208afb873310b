import type { FileSystem } from "@/core/files/FileSystem";
import type { LanguageType } from "@/i18n/LANGUAGE_CONFIG_LIST";
import type { DatabasePathResolver } from "./DatabasePathResolver";

/**
 * Installs databases that are packaged with the app. Android builds have none and download them
 * instead.
 */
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

/** Installs the packaged databases if any of them is missing on the device. */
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

/** Does nothing, because Android builds download their databases. */
export class DatabaseInitializatorAndroid {
  async initialize(): Promise<void> {}
}
