import type * as AppExports from "./appExports";

interface Run {
  isSpot: boolean;
  isAborted: boolean;
}

/** Watches all syncs of one launch, and checks that the app reports them correctly. */
export class RunWatch {
  readonly faults: string[] = [];
  private readonly runs = new Set<Run>();

  constructor(private readonly app: typeof AppExports) {
    const manager = app.SynchronizeManager.getInstance();
    const { abort, sync, syncUnit } = manager;
    manager.sync = (...call) => this.follow(true, sync.apply(manager, call));
    manager.syncUnit = (...call) => this.follow(false, syncUnit.apply(manager, call));
    manager.abort = () => {
      for (const run of this.runs) run.isAborted = true;
      abort.apply(manager);
    };
    app.SyncStateStore.subscribe(({ lastSyncTimestamp }, before) => {
      if (lastSyncTimestamp > before.lastSyncTimestamp && !this.runs.size)
        this.faults.push("reports the end of a sync, although none was running");
    });
  }

  /**
   * Checks that the app shows a sync if, and only if, a whole spot is running (`sync`), not just a
   * single unit (`syncUnit`).
   */
  check(): void {
    const runs = [...this.runs];
    const isShown = this.app.SyncStateStore.getState().isSyncing;
    const isSyncing = this.app.SynchronizeManager.getInstance().isSyncing();
    if (!runs.some(({ isAborted }) => isAborted) && isShown !== this.hasSpot())
      this.faults.push(`shows the wrong sync status: ${isShown}`);
    if (isSyncing && runs.every(({ isAborted }) => isAborted))
      this.faults.push("claims to be syncing, although no sync is running");
  }

  private hasSpot(): boolean {
    return [...this.runs].some(({ isSpot }) => isSpot);
  }

  private async follow(isSpot: boolean, work: Promise<void>): Promise<void> {
    const run: Run = { isSpot, isAborted: false };
    this.runs.add(run);
    try {
      await work;
    } finally {
      this.runs.delete(run);
      if (!this.runs.size) this.check();
    }
  }
}
