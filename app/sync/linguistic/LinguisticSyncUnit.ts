/*
 * Describes the download of the grammar names to its base class: which unit it is, how it asks the
 * server, and how often.
 */
import { ApiFreeCoreData } from "../requests/ApiFreeCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";
import type { LinguisticAnswer } from "./LinguisticSaver";

export class LinguisticSyncUnit extends DownloadingSyncUnit<LinguisticAnswer> {
  protected override syncUnit = SyncUnit.LINGUISTIC;
  /**
   * One day: 24 × 60 × 60 seconds.
   */
  protected override minimumIntervalBetweenSyncSEC = 86400;

  protected override createRequest(date: number) {
    return ApiFreeCoreData.getLinguisticRequest<LinguisticAnswer>(date);
  }
}
