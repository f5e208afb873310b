import { inBackground } from "@/api/inBackground";
import { User } from "@/core/session/User";
import type { FluencyType } from "@/core/shared/FluencyType";
import { LogTag } from "@/core/shared/LogTag";
import { FluencyStore } from "@/core/stores/FluencyStore";
import { watchOpenRows } from "../learnerAndPair";
import { FluencyFetcher } from "./FluencyFetcher";

export type FluencyKey = `caption-${number}` | `definition-${number}`;

const wanted = new Set<string>();

const idsOf = (kind: "caption" | "definition", keys: readonly string[]) =>
  keys.filter((key) => key.startsWith(kind)).map((key) => Number(key.slice(kind.length + 1)));

/**
 * Loads into `FluencyStore` how well the learner knows the words and captions on the screen. It
 * doesn't load all of them, because there are tens of thousands after some years.
 */
export class FluencyManager {
  /** Loads a word or caption. Those that appear at the same time are loaded together. */
  load(key: FluencyKey): void {
    if (wanted.size === 0) queueMicrotask(() => inBackground(this.loadWanted(), [LogTag.DATABASE]));
    wanted.add(key);
  }

  refreshItem(row: FluencyType): void {
    this.refreshItems([row]);
  }

  refreshItems(rows: readonly FluencyType[]): void {
    const data = Object.fromEntries(rows.map((row) => [this.getKeyFromItem(row), row]));
    FluencyStore.getState().setData(data);
  }

  /** Reloads everything that is in the store. */
  refreshStore(): Promise<void> {
    return this.read(Object.keys(FluencyStore.getState().data));
  }

  getKeyFromItem({ captionId, definitionId }: FluencyType): string {
    if (captionId) return `caption-${captionId}`;
    return definitionId ? `definition-${definitionId}` : "0-0";
  }

  private loadWanted(): Promise<void> {
    const keys = [...wanted];
    wanted.clear();
    return this.read(keys);
  }

  private async read(keys: readonly string[]): Promise<void> {
    const isLeft = watchOpenRows();
    const fetcher = new FluencyFetcher(User.getCurrent().id);
    const [captions, definitions] = await Promise.all([
      fetcher.fetchCaptionsFluencyWithIds(idsOf("caption", keys)),
      fetcher.fetchDefinitionsFluencyWithIds(idsOf("definition", keys)),
    ]);
    // Ignore the result if the language or the learner has changed meanwhile.
    if (!isLeft()) this.refreshItems([...captions, ...definitions]);
  }
}
