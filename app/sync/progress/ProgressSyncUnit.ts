/*
 * Downloads the learner's whole progress, stores it and shows it. The unit switches the loading
 * state on, and the answer goes first to `ProgressSaver`, which rewrites the table, and then to
 * the refresher, which updates the pages. The loading state is switched off again however the
 * exchange ends.
 */
import { type Infer, read } from "@/api/responseReaders";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import type { ProgressRefresher } from "../listeners/ProgressRefresher";
import { ApiAccessProgress } from "../requests/ApiAccessProgress";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";

/**
 * All three fields are required, so the saver needs no defaults for them.
 */
const readProgress = read.record({
  id: read.number,
  learned: read.number,
  strength: read.number,
});
/** Progress by type of item. */
const readResponse = read.record({ data: read.table(read.list(readProgress)) });

/** The server calls a course "playlist", and the learner's own playlist "user-playlist". */
const COLUMNS_OF_KINDS: Record<string, string> = {
  content: "content",
  flashcard: "flashcard",
  playlist: "course",
  "user-playlist": "playlist",
};

export class ProgressSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.PROGRESS;

  constructor(
    dates: SyncDatesManger,
    private readonly saver: ProgressSaver,
    private readonly refresher: ProgressRefresher,
  ) {
    super(dates);
  }

  /**
   * Switches the loading state off at once, without waiting for `proceed` to reach its `finally`.
   */
  override abort(): void {
    super.abort();
    this.refresher.setLoading(false);
  }

  protected override async proceed(): Promise<void> {
    this.refresher.setLoading(true);
    try {
      const request = ApiAccessProgress.getAllProgressRequest();
      await this.exchange(request, readResponse, async (response) => {
        // Saving comes first: if it throws, the pages keep the progress they already show.
        await this.saver.saveFromServer(response);
        this.refresher.setProgressFromServer(response.data);
      });
    } finally {
      // Needed when the exchange fails, because `setProgressFromServer` isn't reached then. After
      // a success this merely repeats what that method has done.
      this.refresher.setLoading(false);
    }
  }
}

/** Replaces all stored progress with the server's. */
export class ProgressSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly tableManager: DatabaseTableManager,
  ) {}

  async saveFromServer({ data }: Infer<typeof readResponse>): Promise<void> {
    // With no kinds in the answer, the old rows stay. Past this point they are deleted, even if
    // the lists turn out to be empty.
    if (Object.keys(data).length === 0) return;
    await this.tableManager.clearTable(TABLES.PROGRESS);
    // Goes through the known kinds and not through the answer, so an unknown kind is ignored and a
    // missing one counts as an empty list. Each row fills the ID column of its own kind: an entry
    // under "user-playlist" goes into `playlist`, one under "playlist" into `course`.
    for (const [kind, column] of Object.entries(COLUMNS_OF_KINDS)) {
      await this.insertHelper.insertFields(
        TABLES.PROGRESS,
        [column, "learned", "strength"],
        (data[kind] ?? []).map(({ id, learned, strength }) => [id, learned, strength]),
      );
    }
  }
}
