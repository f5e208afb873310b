import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { files } from "@/platform/files";
import { ApiAccessBinaryArchive } from "@/sync/archives/ApiAccessBinaryArchive";
import { FileDownloader } from "@/sync/archives/FileDownloader";
import { Unarchiver } from "@/sync/archives/Unarchiver";
import { SpeechPathResolver } from "./SpeechPathResolver";

/** The server puts no more recordings into one archive. */
export const MOST_RECORDINGS = 700;
/** In milliseconds: whoever pressed a speaker hears the device's voice rather than nothing. */
const LISTENERS_PATIENCE = 4000;

let archives = 0;

/** Fetches recordings. What can't be fetched is spoken by the device. */
export class SpeechDownloader {
  private readonly paths = new SpeechPathResolver();

  /** Whether the recording came. */
  async downloadAudioItem(id: number): Promise<boolean> {
    return Boolean(id) && this.download([id], LISTENERS_PATIENCE);
  }

  /** In one archive, as long as one of them is missing; of a long list the first ones. */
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
      // Two speakers may fetch the same recording at a time.
      const path = `${directory}/speech_${clock.now()}_${++archives}.zip`;
      const request = ApiAccessBinaryArchive.getSpeechAudioRequest(ids, longestSilence);
      await new FileDownloader().download(request, path);
      // Lists come with what is here already, which may be heard just now.
      const options = { isDeletedAfterwards: true, isReplacing: false };
      await new Unarchiver().unarchive(path, directory, options);
      return true;
    } catch (error) {
      new ErrorManager(error).log([LogTag.SPEAKER]);
      return false;
    }
  }
}
