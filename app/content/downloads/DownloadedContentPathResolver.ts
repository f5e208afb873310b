import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { clock } from "@/platform/clock";

const DIRECTORY = "qolvera_content_audio";

/** Full paths of the temporary directories in use. All others are left over from an earlier run. */
const directoriesInUse = new Set<string>();

/** Finds the recordings of downloaded items. */
export class DownloadedContentPathResolver {
  constructor(private readonly fileSystem = new FileSystem()) {}

  /** Returns the current language's directory, or a new temporary one if `isForWork` is true. */
  async getDownloadedContentDirectory(isForWork = false): Promise<string | null> {
    const root = this.getRoot();
    if (!root) return null;
    // Items of different languages can have the same ID.
    const directory = `${root}/${LanguageFactory.getCurrent().code}`;
    await this.fileSystem.createDirectory(directory);
    return isForWork ? this.createWorkingDirectory(root) : directory;
  }

  /** Returns null if the item has no recording on the device. */
  async getItemPath(id: number): Promise<string | null> {
    const directory = await this.getDownloadedContentDirectory();
    // Older versions stored the recordings of all languages in the root directory.
    for (const place of [directory, this.getRoot()]) {
      const path = `${place}/${id}.mp3`;
      if (place && (await this.fileSystem.exists(path))) return path;
    }
    return null;
  }

  async removeWorkingDirectory(path: string): Promise<void> {
    await this.fileSystem.delete(path);
    directoriesInUse.delete(path);
  }

  private getRoot(): string | null {
    const cache = this.fileSystem.getSystemDirectory(SystemDirectoryType.CACHE);
    return cache ? cache + DIRECTORY : null;
  }

  private async createWorkingDirectory(parent: string): Promise<string> {
    let time = clock.now();
    while (directoriesInUse.has(`${parent}/${time}`)) time += 1;
    const path = `${parent}/${time}`;
    directoriesInUse.add(path);
    await this.removeLeftOvers(parent);
    await this.fileSystem.createDirectory(path);
    return path;
  }

  private async removeLeftOvers(parent: string): Promise<void> {
    for (const name of await this.fileSystem.getFilesInDirectory(parent)) {
      const path = `${parent}/${name}`;
      if (/^\d+$/.test(name) && !directoriesInUse.has(path)) await this.fileSystem.delete(path);
    }
  }
}
