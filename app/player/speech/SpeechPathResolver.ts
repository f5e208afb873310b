import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";

const DIRECTORY = "qolvera_speech_audio";

/** Where recordings are kept: each in a file named by its id. */
export class SpeechPathResolver {
  private readonly files = new FileSystem();

  getFileExtension(): string {
    return ".mp3";
  }

  /** Nothing when it isn't on the device. */
  async getItemPath(id: number): Promise<string | undefined> {
    const path = `${this.getDirectory()}/${id}${this.getFileExtension()}`;
    return (await this.files.exists(path)) ? path : undefined;
  }

  /** Nothing on a device that has no place for what can be fetched again. */
  async getSpeechAudioDirectory(): Promise<string | undefined> {
    const directory = this.getDirectory();
    if (directory) await this.files.createDirectory(directory);
    return directory;
  }

  private getDirectory(): string | undefined {
    const cache = this.files.getSystemDirectory(SystemDirectoryType.CACHE);
    return cache && cache + DIRECTORY;
  }
}
