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

/** The answers to quiz questions, and the captions that the learner knows anyway. */
export class FluencySyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.FLUENCY;

  constructor(
    dates: SyncDatesManger,
    private readonly tools: FluencySyncTools,
  ) {
    super(dates);
  }

  /**
   * The server keeps what it hears last. So it is asked first what it has heard from other devices, and
   * the answers that were given here go to it on top of that.
   */
  protected override async proceed(): Promise<void> {
    const { answers } = this.tools;
    const changed = itemsOf(await betweenTransactions(() => this.fetchChanged()));
    await this.tell(NOTHING, this.lastSyncedTimestamp);
    // Of a word that was never asked, but is known, the vocabulary tells: it only has to leave the log.
    const isAnythingLeft = changed.length > 0 || (await answers.read()).items.size > 0;
    if (this.isCompletedSuccess && isAnythingLeft) await this.tellChanges(changed);
    // An answer that was given meanwhile may bear an earlier time: the clock was set back.
    if ((await answers.read()).items.size) this.keepDate();
  }

  private async tellChanges(changed: readonly string[]): Promise<void> {
    const { items, until, captions, fluency } = await betweenTransactions(async () => ({
      ...(await this.tools.answers.read()),
      ...(await this.fetchChanged()),
    }));
    // Among the rest is what other devices have told just now.
    for (const item of changed) items.add(item);
    const changes = {
      captions: captions.filter(({ id }) => items.has(keyOf("caption", id))),
      fluency: fluency.filter(({ type, entity }) => items.has(keyOf(type, entity))),
    };
    await this.tell(changes, this.getStartDate(), until);
  }

  /** Brings the news since that date. */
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
