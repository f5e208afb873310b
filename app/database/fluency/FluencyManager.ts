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
 * Keeps in the store how well the learner knows what screens show, and only that: after years there
 * are tens of thousands of answers.
 */
export class FluencyManager {
  /** Rows of a list that appear together are read together. */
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

  /** Reads again what the store holds. */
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
    // The language or the learner may have changed meanwhile, and the store was emptied.
    if (!isLeft()) this.refreshItems([...captions, ...definitions]);
  }
}
