import { User } from "@/core/session/User";
import type { FluencyType } from "@/core/shared/FluencyType";
import { FluencyStore } from "@/core/stores/FluencyStore";
import { FluencyFetcher } from "./FluencyFetcher";

/** Keeps the store in step with the table, for screens that show how well an item is known. */
export class FluencyManager {
  fetchAll(): Promise<FluencyType[]> {
    return new FluencyFetcher(User.getCurrent().id).fetchAllUserFluency();
  }

  refreshItem(row: FluencyType): void {
    this.refreshItems([row]);
  }

  refreshItems(rows: readonly FluencyType[]): void {
    const data = Object.fromEntries(rows.map((row) => [this.getKeyFromItem(row), row]));
    FluencyStore.getState().setData(data);
  }

  async refreshStore(): Promise<void> {
    this.refreshItems(await this.fetchAll());
  }

  getKeyFromItem({ captionId, definitionId }: FluencyType): string {
    if (captionId) return `caption-${captionId}`;
    return definitionId ? `definition-${definitionId}` : "0-0";
  }
}
