import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { DownloadedType } from "./DownloadedSqlFieldWrapper";
import { SQLAllDownloaded } from "./SQLAllDownloaded";

export class DownloadedManager {
  fetchAll(): Promise<DownloadedType[]> {
    return CurrentDatabase.getList<DownloadedType>(new SQLAllDownloaded().toSqlString());
  }

  async refreshStore(): Promise<void> {
    const rows = await this.fetchAll();
    const entries = rows.map(({ type, object_id }) => [
      `${type}-${object_id}`,
      { downloaded: true },
    ]);
    DownloadStateStore.getState().setData(Object.fromEntries(entries));
  }
}
