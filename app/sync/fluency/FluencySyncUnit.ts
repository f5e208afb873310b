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
import { type FluencyAnswer, type FluencySaver, readFluency } from "./FluencySaver";

interface FluencySyncTools {
  fetcher: FluencyFetcher;
  fluencyPreparator: ReturnType<SyncServices["fluencyPreparator"]>;
  saver: FluencySaver;
  systemFlashcardsRefresher: SystemFlashcardsRefresher;
}

interface Changes {
  captions: ApiAlreadyKnownCaptionType[];
  fluency: ApiFluencyType[];
}

const keyOf = (type: string, id: number) => `${type === "word" ? "word" : "caption"} ${id}`;

const keyedRows = ({ captions, fluency }: Changes): [key: string, row: string][] => [
  ...fluency.map((row): [string, string] => [keyOf(row.type, row.entity), JSON.stringify(row)]),
  ...captions.map((row): [string, string] => [keyOf("caption", row.id), JSON.stringify(row)]),
];

/** What the learner answered while the server was asked. */
function keysOfNewRows(sent: Changes, now: Changes): Set<string> {
  const known = new Set(keyedRows(sent).map(([, row]) => row));
  return new Set(keyedRows(now).flatMap(([key, row]) => (known.has(row) ? [] : [key])));
}

function withoutRows({ actions }: FluencyAnswer, keys: ReadonlySet<string>): FluencyAnswer {
  if (!actions || !keys.size) return { actions };
  return {
    actions: {
      fluency: actions.fluency.filter((row) => !keys.has(keyOf(row.entity_type, row.entity_id))),
      captions: actions.captions.filter((id) => !keys.has(keyOf("caption", id))),
    },
  };
}

/** The answers to quiz questions, and the captions that the learner knows anyway. */
export class FluencySyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.FLUENCY;

  constructor(
    dates: SyncDatesManger,
    private readonly tools: FluencySyncTools,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const { fluencyPreparator, saver, systemFlashcardsRefresher } = this.tools;
    const date = this.lastSyncedTimestamp;
    const sent = await betweenTransactions(() => this.fetchChangedSince(date));
    const fluency = await fluencyPreparator.prepare(sent.fluency);
    const request = ApiAccessUserData.updateUserFluencyRequest(date, fluency, sent.captions);
    await this.exchange(request, readFluency, async (answer) => {
      const unsent = keysOfNewRows(sent, await this.fetchChangedSince(date));
      if (unsent.size) this.keepDate();
      await saver.saveFromServer(withoutRows(answer, unsent));
      this.afterSaving(() => {
        inBackground(systemFlashcardsRefresher.refresh(), [LogTag.SYNC]);
        inBackground(new FluencyManager().refreshStore(), [LogTag.SYNC]);
      });
    });
  }

  private async fetchChangedSince(date: number): Promise<Changes> {
    const { fetcher } = this.tools;
    return {
      captions: await fetcher.fetchAlreadyKnowCaptionsToSync(date),
      fluency: await fetcher.fetchUserFluencyToSync(date),
    };
  }
}
