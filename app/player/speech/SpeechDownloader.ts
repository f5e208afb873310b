import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { files } from "@/platform/files";
import { ApiAccessBinaryArchive } from "@/sync/archives/ApiAccessBinaryArchive";
import { FileDownloader } from "@/sync/archives/FileDownloader";
import { Unarchiver } from "@/sync/archives/Unarchiver";
import { SpeechPathResolver } from "./SpeechPathResolver";

/** The highest number of recordings that the server puts into one archive. */
export const MOST_RECORDINGS = 700;
/** In milliseconds. If the server is silent for longer, text-to-speech is used instead. */
const SPEECH_TIMEOUT = 4000;

let archives = 0;

/**
 * Downloads recordings of words and sentences. Errors are only logged, because text-to-speech can
 * replace a recording.
 */
export class SpeechDownloader {
  private readonly paths = new SpeechPathResolver();

  /** Returns whether the download has succeeded. */
  async downloadAudioItem(id: number): Promise<boolean> {
    return Boolean(id) && this.download([id], SPEECH_TIMEOUT);
  }

  /**
   * Downloads the recordings in one archive, unless all of them are on the device. Ignores those
   * after the first `MOST_RECORDINGS`.
   */
  async downloadAudioList(ids: readonly number[]): Promise<void> {
    const first = ids.slice(0, MOST_RECORDINGS);
    if (first.length === 0 || (await this.isWhole(first))) return;
    await this.download(first);
  }

  private async isWhole(ids: readonly number[]): Promise<boolean> {
    const directory = await this.paths.getSpeechAudioDirectory();
    const present = new Set(directory && (await files.list(directory)));
    return ids.every((id) => present.has(id + this.paths.getFileExtension()));
  }

  private async download(ids: readonly number[], longestSilence?: number): Promise<boolean> {
    try {
      const directory = await this.paths.getSpeechAudioDirectory();
      if (!directory) return false;
      // A unique name, because several downloads may run at the same time.
      const path = `${directory}/speech_${clock.now()}_${++archives}.zip`;
      const request = ApiAccessBinaryArchive.getSpeechAudioRequest(ids, longestSilence);
      await new FileDownloader().download(request, path);
      // The archive also contains recordings that are already on the device. Keep these files,
      // because one of them may be playing.
      const options = { isDeletedAfterwards: true, isReplacing: false };
      await new Unarchiver().unarchive(path, directory, options);
      return true;
    } catch (error) {
      new ErrorManager(error).log([LogTag.SPEAKER]);
      return false;
    }
  }
}
