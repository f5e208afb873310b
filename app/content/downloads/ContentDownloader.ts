/*
 * Fetches an item's archive, unpacks it in a temporary directory, puts the recording in its
 * lasting place and passes the parsed data to `DownloadedManager`. A full download changes both
 * files and database, and no transaction covers both, so the recording is moved first and deleted
 * again if saving fails. Captions alone, or an item's own record, are requested from the API
 * without an archive.
 */
import { FileSystem } from "@/core/files/FileSystem";
import { EntityType } from "@/core/shared/EntityType";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { forOpenRows } from "@/database/learnerAndPair";
import { ApiAccessBinaryArchive } from "@/sync/archives/ApiAccessBinaryArchive";
import { FileDownloader } from "@/sync/archives/FileDownloader";
import { Unarchiver } from "@/sync/archives/Unarchiver";
import { CaptionSaver } from "@/sync/content/CaptionSaver";
import { ContentSaver } from "@/sync/content/ContentSaver";
import { inTransaction } from "@/sync/inTransaction";
import { ApiAccessContent, type CaptionsResponse } from "@/sync/requests/ApiAccessContent";
import { DownloadedContentPathResolver } from "./DownloadedContentPathResolver";
import { DownloadedManager, readDownloadedData } from "./DownloadedManager";

/**
 * Downloads the data of videos, audio and flashcard sets, but not the videos themselves: for
 * offline use, or only what the player needs.
 */
export class ContentDownloader {
  private readonly files = new FileSystem();
  private readonly paths = new DownloadedContentPathResolver(this.files);

  /** Downloads everything that the item needs offline. If anything fails, nothing is kept. */
  async downloadFullData(tag: string): Promise<void> {
    const [type, id = 0] = EntityInformer.typeIdByTag(tag);
    const directory = await this.paths.getDownloadedContentDirectory();
    // The language's directory and this one both lie directly under the root. This one is
    // registered as in use, so parallel downloads don't delete it as a leftover.
    const workingDirectory = await this.paths.getDownloadedContentDirectory(true);
    if (!directory || !workingDirectory) throw new Error("Content directory is missing");
    const unpackedRecording = `${workingDirectory}/audio.mp3`;
    const recording = `${directory}/${id}.mp3`;
    // Stays false if the request or the unpacking fails, so the cleanup then leaves a recording
    // from an earlier download alone.
    let hasRecording = false;
    try {
      const data = await forOpenRows(this.loadData(type, id, workingDirectory));
      hasRecording = await this.files.exists(unpackedRecording);
      // Moved before the row is saved, so that the item isn't marked as downloaded while its
      // recording is still in the temporary directory.
      if (hasRecording) await this.files.move(unpackedRecording, recording);
      await new DownloadedManager().saveData(tag, data);
    } catch (error) {
      // A flashcard set has no recording: a file with its ID belongs to a video or audio item.
      if (hasRecording && (await this.files.exists(recording))) await this.files.delete(recording);
      throw error;
    } finally {
      // Runs after success too: `json.txt` is still there, and the path has to be released.
      await this.paths.removeWorkingDirectory(workingDirectory);
    }
  }

  async downloadCaptions(ids: readonly number[] = []): Promise<CaptionsResponse | undefined> {
    // An empty list is answered here with `success: false`, without a request.
    if (ids.length === 0) return { success: false, captions: [] };
    return ApiAccessContent.getCaptions(ids);
  }

  async downloadContentCaptions(contentId: number): Promise<CaptionsResponse | undefined> {
    return this.downloadCaptions(await new CaptionsFetcher().loadContentCaptionsIDs(contentId));
  }

  /** Downloads the item itself and its captions, but not the times and words of the captions. */
  async downloadContent(contentId: number): Promise<void> {
    const response = await forOpenRows(ApiAccessContent.getContentsFullData([contentId]));
    const record = response?.data?.[0];
    if (!record) throw new Error(`The server knows no content ${contentId}`);
    // The later properties win over those of the record, so `title_eng` becomes a copy of `title`.
    const content = { ...record, content_id: contentId, action: "add", title_eng: record.title };
    // Both savers get the same inserter and remover, so the item and its captions are saved
    // together or not at all.
    await inTransaction(async ({ inserter: insertHelper, remover: removeHelper }) => {
      const captionsSaver = new CaptionSaver(new CaptionsFetcher(), insertHelper, removeHelper);
      await new ContentSaver({ captionsSaver, insertHelper, removeHelper }).saveFromServer({
        actions: { browse: [content], favorite: [], "now-learning": [] },
      });
    });
  }

  /**
   * Leaves `audio.mp3` unpacked in the directory, where `downloadFullData` looks for it, and
   * returns the data from `json.txt`. Broken JSON throws here, before anything is saved.
   */
  private async loadData(type: EntityType, id: number, directory: string) {
    const request =
      type === EntityType.FLASHCARD
        ? ApiAccessBinaryArchive.getFlashcardZipRequest(id)
        : ApiAccessBinaryArchive.getContentZipRequest(id);
    const archive = `${directory}/${id}.zip`;
    await new FileDownloader().download(request, archive);
    if (!(await this.files.exists(archive))) throw new Error("Archive file not found");
    await new Unarchiver().unarchive(archive, directory, { isDeletedAfterwards: true });
    const text = await this.files.getFileStringContent(`${directory}/json.txt`);
    if (!text) throw new Error("The archive holds no data");
    return readDownloadedData(JSON.parse(text));
  }
}
