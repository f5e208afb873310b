import { inBackground } from "@/api/inBackground";
import { FileSystem, RefusedDownload, SystemDirectoryType } from "@/core/files/FileSystem";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { LOADER_TIMEOUT } from "@/platform/http/IdleTimeout";
import { withNewToken } from "./audioLinkOf";

const UNAUTHORIZED = 401;
const TEMPORARY_NAME = "tmp_audio";

/**
 * Names of all files created since the app started. The names stay here after the files are
 * deleted, because a directory listing may still contain a file that is being deleted.
 */
const ownFiles: string[] = [];

/** Whether an earlier run of the app has left this file behind, complete or not. */
const isLeftOver = (name: string) =>
  name.startsWith(TEMPORARY_NAME) && !ownFiles.some((own) => name.startsWith(own));

/** A temporary file with a sound from the server. */
export class SoundFile {
  private readonly files = new FileSystem();
  private readonly directory = this.files.getSystemDirectory(SystemDirectoryType.DOCUMENT) ?? "";
  private readonly name = `${TEMPORARY_NAME}${clock.now()}.mp3`;

  /** Downloads the sound and returns the path of the file. */
  async fetch(uri: string, signal: AbortSignal): Promise<string> {
    ownFiles.push(this.name);
    inBackground(this.removeLeftOvers(), [LogTag.PLAYER]);
    const path = this.directory + this.name;
    const download = (link: string) =>
      this.files.download(link, path, { signal, longestSilence: LOADER_TIMEOUT });
    await download(uri).catch(async (error) => {
      if (!(error instanceof RefusedDownload) || error.status !== UNAUTHORIZED) throw error;
      await download(await withNewToken(uri));
    });
    return path;
  }

  /** Does nothing if there is no file, for example after a failed download. */
  async remove(): Promise<void> {
    const path = this.directory + this.name;
    if (await this.files.exists(path)) await this.files.delete(path);
  }

  private async removeLeftOvers(): Promise<void> {
    const names = await this.files.getFilesInDirectory(this.directory);
    for (const name of names.filter(isLeftOver)) await this.files.delete(this.directory + name);
  }
}
