import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { ApiAlreadyKnownCaptionType, ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import type { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import type { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions } from "../inTransaction";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import type { SyncServices } from "../services";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { type AnswerLog, keyOf } from "./AnswerLog";
import { type FluencySaver, readFluency } from "./FluencySaver";

interface FluencySyncTools {
  answers: AnswerLog;
  fetcher: FluencyFetcher;
  fluencyPreparator: ReturnType<SyncServices["fluencyPreparator"]>;
  saver: FluencySaver;
  systemFlashcardsRefresher: SystemFlashcardsRefresher;
}

interface Changes {
  captions: ApiAlreadyKnownCaptionType[];
  fluency: ApiFluencyType[];
}

const NOTHING: Changes = { captions: [], fluency: [] };

const itemsOf = ({ captions, fluency }: Changes): string[] => [
  ...fluency.map(({ type, entity }) => keyOf(type, entity)),
  ...captions.map(({ id }) => keyOf("caption", id)),
];

/** Syncs the answers to quiz questions, and which captions the learner has marked as known. */
export class FluencySyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.FLUENCY;

  constructor(
    dates: SyncDatesManger,
    private readonly tools: FluencySyncTools,
  ) {
    super(dates);
  }

  /**
   * The server stores the last state of an item that it receives. So the answers from other devices
   * are fetched first, and the answers given here are sent on top of them.
   */
  protected override async proceed(): Promise<void> {
    const { answers } = this.tools;
    const changed = itemsOf(await betweenTransactions(() => this.fetchChanged()));
    await this.tell(NOTHING, this.lastSyncedTimestamp);
    // The log may contain words that were marked as known without ever being asked. `VocabSyncUnit`
    // sends these words, so they aren't in `changed`, but they still have to be cleared from the
    // log.
    const isAnythingLeft = changed.length > 0 || (await answers.read()).items.size > 0;
    if (this.isCompletedSuccess && isAnythingLeft) await this.tellChanges(changed);
    // Keep the old date if the learner has answered questions during this sync. If the clock was
    // set back, the next sync would otherwise overlook these answers.
    if ((await answers.read()).items.size) this.keepDate();
  }

  private async tellChanges(changed: readonly string[]): Promise<void> {
    const { items, until, captions, fluency } = await betweenTransactions(async () => ({
      ...(await this.tools.answers.read()),
      ...(await this.fetchChanged()),
    }));
    // Only send what was changed here: by now, the rows also contain changes from other devices.
    for (const item of changed) items.add(item);
    const changes = {
      captions: captions.filter(({ id }) => items.has(keyOf("caption", id))),
      fluency: fluency.filter(({ type, entity }) => items.has(keyOf(type, entity))),
    };
    await this.tell(changes, this.getStartDate(), until);
  }

  /** Sends the changes, and saves what has changed on the server since `date`. */
  private async tell(changes: Changes, date: number, heardUntil = 0): Promise<void> {
    const { answers, fluencyPreparator, saver, systemFlashcardsRefresher } = this.tools;
    const fluency = await fluencyPreparator.prepare(changes.fluency);
    const request = ApiAccessUserData.updateUserFluencyRequest(date, fluency, changes.captions);
    await this.exchange(request, readFluency, async ({ actions }) => {
      await answers.clear(heardUntil);
      if (actions) await saver.saveFromServer({ actions: await answers.addTo(actions) });
      this.afterSaving(() => {
        inBackground(systemFlashcardsRefresher.refresh(), [LogTag.SYNC]);
        inBackground(new FluencyManager().refreshStore(), [LogTag.SYNC]);
      });
    });
  }

  private async fetchChanged(): Promise<Changes> {
    const { answers, fetcher } = this.tools;
    const date = this.lastSyncedTimestamp;
    return {
      captions: await fetcher.fetchAlreadyKnowCaptionsToSync(date),
      fluency: [
        ...(await fetcher.fetchUserFluencyToSync(date)),
        ...(await answers.readKnownWords()),
      ],
    };
  }
}
