import { createStore } from "zustand/vanilla";

interface SyncState {
  isSyncing: boolean;
  /** A quiz forbids it until its finish screen. */
  isForegroundSyncAllowed: boolean;
  /** The server hasn't heard of all of the learner's data, or hasn't told all of them. */
  hasFailed: boolean;
  /** Of the last success, in seconds since the epoch; 0 until there is one in this launch. */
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
