/*
 * Derives a database's file name, asset path and installed path from a language code alone, so
 * that installing a file and checking for it use the same place. Installed paths start at the
 * system's library directory.
 */
import { type FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { StringHelper } from "@/core/helpers/StringHelper";

const FILE_NAME = "Qolvera_{0}.db";
const DIRECTORY = "databases/";

/** Knows the path of each language pair's database. */
export class DatabasePathResolver {
  constructor(private readonly fileSystem: FileSystem) {}

  getFileName(code: string): string {
    return StringHelper.format(FILE_NAME, code);
  }

  /** The path of a packaged database among the app's assets. */
  getInitialDatabaseFilePath(code: string): string {
    return DIRECTORY + this.getFileName(code);
  }

  getInstalledDatabaseDirectory(): string {
    const library = this.fileSystem.getSystemDirectory(SystemDirectoryType.LIBRARY);
    if (!library) throw new Error("Cannot find a directory for installed database.");
    // Joined without a separator, so the library path has to end with a slash itself.
    return library + DIRECTORY;
  }

  getPathToInstalledFileForLanguageCode(code: string): string {
    return this.getInstalledDatabaseDirectory() + this.getFileName(code);
  }

  getRelativePathToInstalledFileForLanguageCode(code: string): string {
    return `../${DIRECTORY}${this.getFileName(code)}`;
  }

  isDatabaseInstalled(code: string): Promise<boolean> {
    // Without a library directory, this throws at once instead of returning a rejected promise.
    return this.fileSystem.exists(this.getPathToInstalledFileForLanguageCode(code));
  }
}
