import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { files } from "@/platform/files";
import { DatabasePathResolver } from "./DatabasePathResolver";
import { moveDatabase } from "./moveDatabase";

/**
 * Moves the database of the oldest Android versions to its new place. Resolves to false if there is
 * none.
 */
export async function moveOldDatabase(code: string): Promise<boolean> {
  const fileSystem = new FileSystem();
  const oldDirectory = fileSystem.getSystemDirectory(SystemDirectoryType.LIBRARY);
  const oldPath = `${oldDirectory}Qolvera_${code}.sqlite`;
  if (!(await files.exists(oldPath))) return false;
  const resolver = new DatabasePathResolver(fileSystem);
  await files.createDirectory(resolver.getInstalledDatabaseDirectory());
  await moveDatabase(oldPath, resolver.getPathToInstalledFileForLanguageCode(code));
  return true;
}
