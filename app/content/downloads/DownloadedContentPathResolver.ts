import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { clock } from "@/platform/clock";

const DIRECTORY = "qolvera_content_audio";

/** Whole paths: what isn't among them was left by an application that ended in the middle. */
const directoriesInUse = new Set<string>();

/** Where the recordings of downloaded contents lie. */
export class DownloadedContentPathResolver {
  constructor(private readonly fileSystem = new FileSystem()) {}

  /** The lasting directory, or a new one inside it for the work of one download. */
  async getDownloadedContentDirectory(isForWork = false): Promise<string | null> {
    const cache = this.fileSystem.getSystemDirectory(SystemDirectoryType.CACHE);
    if (!cache) return null;
    const directory = cache + DIRECTORY;
    await this.fileSystem.createDirectory(directory);
    return isForWork ? this.createWorkingDirectory(directory) : directory;
  }

  /** Nothing when no recording of that content was kept. */
  async getItemPath(id: number): Promise<string | null> {
    const directory = await this.getDownloadedContentDirectory();
    const path = `${directory}/${id}.mp3`;
    return directory && (await this.fileSystem.exists(path)) ? path : null;
  }

  async removeWorkingDirectory(path: string): Promise<void> {
    await this.fileSystem.delete(path);
    directoriesInUse.delete(path);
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
