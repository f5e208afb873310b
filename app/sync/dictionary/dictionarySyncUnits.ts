import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { AlternativeWordsAnswer, AlternativeWordsSaver } from "./AlternativeWordsSaver";
import type { ComprehensibleAnswer, ComprehensibleSaver } from "./ComprehensibleSaver";
import type { ExamplesSaver, UpdatedExamplesAnswer } from "./ExamplesSaver";
import type { JapaneseMappingAnswer, JapaneseMappingSaver } from "./JapaneseMappingSaver";
import type { WordItemSaver, WordItemsAnswer } from "./WordItemSaver";

const DAY = 86400;

/** These units differ only in what they ask for and who saves it. */
export class AlternativeWordsSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.ALTERNATIVE_WORDS;
  protected override minimumIntervalBetweenSyncSEC = DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: AlternativeWordsSaver,
  ) {
    super(dates);
  }

  protected override proceed(): Promise<void> {
    const { lastSyncedTimestamp: date, saver } = this;
    const request = ApiAccessContent.getAlternativeWordsRequest<AlternativeWordsAnswer>(date);
    return this.exchange(request, (answer) => saver.saveFromServer(answer));
  }
}

export class WordItemSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.WORD_ITEM;
  protected override minimumIntervalBetweenSyncSEC = DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: WordItemSaver,
  ) {
    super(dates);
  }

  protected override proceed(): Promise<void> {
    const { lastSyncedTimestamp: date, saver } = this;
    const request = ApiAccessCoreData.getWordsItemsRequest<WordItemsAnswer>(date);
    return this.exchange(request, (answer) => saver.saveFromServer(answer));
  }
}

export class ComprehensibleSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.COMPREHENSIBLE;
  protected override minimumIntervalBetweenSyncSEC = 3 * DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: ComprehensibleSaver,
  ) {
    super(dates);
  }

  protected override proceed(): Promise<void> {
    const { lastSyncedTimestamp: date, saver } = this;
    const request = ApiAccessUserData.getComprehensibleRequest<ComprehensibleAnswer>(date);
    return this.exchange(request, (answer) => saver.saveFromServer(answer));
  }
}

export class JapaneseMappingSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.JAPANESE_MAPPING;
  protected override minimumIntervalBetweenSyncSEC = 3 * DAY;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: JapaneseMappingSaver,
  ) {
    super(dates);
  }

  protected override proceed(): Promise<void> {
    const { lastSyncedTimestamp: date, saver } = this;
    const request = ApiAccessCoreData.getJapaneseMappingRequest<JapaneseMappingAnswer>(date);
    return this.exchange(request, (answer) => saver.saveFromServer(answer));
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

  protected override async proceed(): Promise<void> {
    const date = await this.getLastBrowseSyncDate();
    const request = ApiAccessContent.getExamplesRequest<UpdatedExamplesAnswer>(date);
    await this.exchange(request, (answer) =>
      this.saver.refreshFromServer(this.removeHelper, answer),
    );
  }
}
