import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";

const DIRECTORY = "qolvera_speech_audio";

/** Finds recordings on the device. The name of each file is the ID of its recording. */
export class SpeechPathResolver {
  private readonly files = new FileSystem();

  getFileExtension(): string {
    return ".mp3";
  }

  /** Returns undefined if the recording isn't on the device. */
  async getItemPath(id: number): Promise<string | undefined> {
    const path = `${this.getDirectory()}/${id}${this.getFileExtension()}`;
    return (await this.files.exists(path)) ? path : undefined;
  }

  /** Creates the directory if necessary. Returns undefined if the device has no cache directory. */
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
