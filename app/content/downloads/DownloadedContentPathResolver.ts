import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { clock } from "@/platform/clock";

const DIRECTORY = "qolvera_content_audio";

/** Whole paths: what isn't among them was left by an application that ended in the middle. */
const directoriesInUse = new Set<string>();

/** Where the recordings of downloaded contents lie. */
export class DownloadedContentPathResolver {
  constructor(private readonly fileSystem = new FileSystem()) {}

  /** The lasting directory of the learning language, or a new one for the work of one download. */
  async getDownloadedContentDirectory(isForWork = false): Promise<string | null> {
    const root = this.getRoot();
    if (!root) return null;
    // Contents of two languages may have the same number.
    const directory = `${root}/${LanguageFactory.getCurrent().code}`;
    await this.fileSystem.createDirectory(directory);
    return isForWork ? this.createWorkingDirectory(root) : directory;
  }

  /** Nothing when no recording of that content was kept. */
  async getItemPath(id: number): Promise<string | null> {
    const directory = await this.getDownloadedContentDirectory();
    // Older versions kept those of all languages together.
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
