import { inBackground } from "@/api/inBackground";
import { FileSystem, RefusedDownload, SystemDirectoryType } from "@/core/files/FileSystem";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import { withNewToken } from "./audioLinkOf";

const UNAUTHORIZED = 401;
const TEMPORARY_NAME = "tmp_audio";

/** Names, also of files that are gone: a list of the folder may still hold what is just being removed. */
const ownFiles: string[] = [];

/** An application that ended in the middle left it, whole or half. */
const isLeftOver = (name: string) =>
  name.startsWith(TEMPORARY_NAME) && !ownFiles.some((own) => name.startsWith(own));

/** A sound of the server on the device, until it is removed. */
export class SoundFile {
  private readonly files = new FileSystem();
  private readonly directory = this.files.getSystemDirectory(SystemDirectoryType.DOCUMENT) ?? "";
  private readonly name = `${TEMPORARY_NAME}${clock.now()}.mp3`;

  /** Gives its path. */
  async fetch(uri: string, signal: AbortSignal): Promise<string> {
    ownFiles.push(this.name);
    inBackground(this.removeLeftOvers(), [LogTag.PLAYER]);
    const path = this.directory + this.name;
    const download = (link: string) =>
      this.files.download(link, path, { signal, longestSilence: LEARNERS_PATIENCE });
    await download(uri).catch(async (error) => {
      if (!(error instanceof RefusedDownload) || error.status !== UNAUTHORIZED) throw error;
      await download(await withNewToken(uri));
    });
    return path;
  }

  /** Also what has come of one that wasn't fetched to its end. */
  async remove(): Promise<void> {
    const path = this.directory + this.name;
    if (await this.files.exists(path)) await this.files.delete(path);
  }

  private async removeLeftOvers(): Promise<void> {
    const names = await this.files.getFilesInDirectory(this.directory);
    for (const name of names.filter(isLeftOver)) await this.files.delete(this.directory + name);
  }
}
