import { createStore } from "zustand/vanilla";

interface SyncState {
  isSyncing: boolean;
  /** False during a quiz, but not on its finish page. */
  isForegroundSyncAllowed: boolean;
  /** Whether some of the learner's data couldn't be sent or received. */
  hasFailed: boolean;
  /** In seconds since 1970. 0 if no sync has succeeded since the launch. */
  lastSyncTimestamp: number;
  setIsSyncing(isSyncing: boolean): void;
  setIsForegroundSyncAllowed(isForegroundSyncAllowed: boolean): void;
  setHasFailed(hasFailed: boolean): void;
  setLastSyncTimestamp(lastSyncTimestamp: number): void;
}

export const SyncStateStore = createStore<SyncState>()((set) => ({
  isSyncing: false,
  isForegroundSyncAllowed: true,
  hasFailed: false,
  lastSyncTimestamp: 0,
  setIsSyncing: (isSyncing) => set({ isSyncing }),
  setIsForegroundSyncAllowed: (isForegroundSyncAllowed) => set({ isForegroundSyncAllowed }),
  setHasFailed: (hasFailed) => set({ hasFailed }),
  setLastSyncTimestamp: (lastSyncTimestamp) => set({ lastSyncTimestamp }),
}));
