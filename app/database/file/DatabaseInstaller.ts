/*
 * Copies the packaged database of each given language code from the app's assets into the
 * installed directory, taking both paths from the resolver.
 */
import type { FileSystem } from "@/core/files/FileSystem";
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
    // The copies run one after another, so a copy that fails ends the loop and leaves the later
    // codes uncopied.
    for (const code of codes) {
      await this.fileSystem.copyAsset(
        this.pathResolver.getInitialDatabaseFilePath(code),
        this.pathResolver.getPathToInstalledFileForLanguageCode(code),
      );
    }
  }
}
