/*
 * Brings the stored dictionary up to date. `proceed` builds a request from the last sync date and
 * hands two steps to `takeOver`: the first downloads and unpacks the changes, the second writes
 * them to the database.
 */
import { DateUnit } from "@/core/helpers/DateManager";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { ApiAccessBinaryArchive } from "./ApiAccessBinaryArchive";
import type { DefinitionSaver } from "./DefinitionSaver";
import type { FileDownloader } from "./FileDownloader";
import type { Unarchiver } from "./Unarchiver";

/** Syncs the dictionary. The server sends the changes as an encrypted archive. */
export class DefinitionSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.DEFINITIONS;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly downloader: FileDownloader,
    private readonly unarchiver: Unarchiver,
    private readonly saver: DefinitionSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const date = await this.getLastBrowseSyncDate();
    const request = ApiAccessBinaryArchive.getDefinitionsRequest(date);
    // Set before the download starts, so that the running request can be reached through this
    // field.
    this.request = request;
    // When the second step gets the changes, the downloader has already cleaned up its temporary
    // files. From then on, the changes exist only in memory until they are saved.
    await this.takeOver(
      () => this.downloader.downloadDefinitions(request, this.unarchiver),
      (changes) => this.saver.saveFromServer(changes),
    );
  }

  /** Doesn't log the error that an aborted download throws. */
  protected override onError(error: unknown): void {
    if (this.isCancelled) this.onEmptyResponse();
    else super.onError(error);
  }
}
