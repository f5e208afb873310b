/*
 * Defines the sync units for the dictionary's data and for the captions that the learner
 * understands. Four of them give `DownloadingSyncUnit` a request for a date and a minimum
 * interval. The unit for examples runs its exchange itself and passes the answer to its saver.
 */
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";
import type { AlternativeWordsAnswer } from "./AlternativeWordsSaver";
import type { ComprehensibleAnswer } from "./ComprehensibleSaver";
import type { ExamplesSaver, UpdatedExamplesAnswer } from "./ExamplesSaver";
import type { JapaneseMappingAnswer } from "./JapaneseMappingSaver";
import type { WordItemsAnswer } from "./WordItemSaver";

/**
 * In seconds, like the intervals below and the stored sync dates.
 */
const DAY = 86400;

/**
 * The answer type is given to both the base class and the request, so the two must agree. It
 * exists at compile time and doesn't check what the server sends.
 */
export class AlternativeWordsSyncUnit extends DownloadingSyncUnit<AlternativeWordsAnswer> {
  protected override syncUnit = SyncUnit.ALTERNATIVE_WORDS;
  protected override minimumIntervalBetweenSyncSEC = DAY;

  protected override createRequest(date: number) {
    return ApiAccessContent.getAlternativeWordsRequest<AlternativeWordsAnswer>(date);
  }
}

export class WordItemSyncUnit extends DownloadingSyncUnit<WordItemsAnswer> {
  protected override syncUnit = SyncUnit.WORD_ITEM;
  protected override minimumIntervalBetweenSyncSEC = DAY;

  protected override createRequest(date: number) {
    return ApiAccessCoreData.getWordsItemsRequest<WordItemsAnswer>(date);
  }
}

export class ComprehensibleSyncUnit extends DownloadingSyncUnit<ComprehensibleAnswer> {
  protected override syncUnit = SyncUnit.COMPREHENSIBLE;
  /**
   * 3 * 86400 = 259200 seconds.
   */
  protected override minimumIntervalBetweenSyncSEC = 3 * DAY;

  protected override createRequest(date: number) {
    return ApiAccessUserData.getComprehensibleRequest<ComprehensibleAnswer>(date);
  }
}

/**
 * The date of this unit is stored under a key that all learners of a language pair share on this
 * device, so one learner's sync also counts for the others.
 */
export class JapaneseMappingSyncUnit extends DownloadingSyncUnit<JapaneseMappingAnswer> {
  protected override syncUnit = SyncUnit.JAPANESE_MAPPING;
  protected override minimumIntervalBetweenSyncSEC = 3 * DAY;

  protected override createRequest(date: number) {
    return ApiAccessCoreData.getJapaneseMappingRequest<JapaneseMappingAnswer>(date);
  }
}

export class ExamplesSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.EXAMPLES;
  protected override minimumIntervalBetweenSyncSEC = DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: ExamplesSaver,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {
    super(dates);
  }

  /**
   * Replaces the base class's `proceed`, as the saver's method needs the remove helper besides the
   * answer.
   */
  protected override async proceed(): Promise<void> {
    const date = await this.getLastBrowseSyncDate();
    const request = ApiAccessContent.getExamplesRequest<UpdatedExamplesAnswer>(date);
    // The saver deletes the changed examples together with the others of the same definitions. The
    // new sentences aren't part of this answer.
    await this.exchange(request, (answer) =>
      this.saver.refreshFromServer(this.removeHelper, answer),
    );
  }
}
