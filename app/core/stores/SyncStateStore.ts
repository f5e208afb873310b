import { createStore } from "zustand/vanilla";

interface SyncState {
  isSyncing: boolean;
  /** A quiz forbids it until its finish screen. */
  isForegroundSyncAllowed: boolean;
  /** Seconds since the epoch; 0 until a run has ended in this launch. */
  lastSyncTimestamp: number;
  setIsSyncing(isSyncing: boolean): void;
  setIsForegroundSyncAllowed(isForegroundSyncAllowed: boolean): void;
  setLastSyncTimestamp(lastSyncTimestamp: number): void;
}

export const SyncStateStore = createStore<SyncState>()((set) => ({
  isSyncing: false,
  isForegroundSyncAllowed: true,
  lastSyncTimestamp: 0,
  setIsSyncing: (isSyncing) => set({ isSyncing }),
  setIsForegroundSyncAllowed: (isForegroundSyncAllowed) => set({ isForegroundSyncAllowed }),
  setLastSyncTimestamp: (lastSyncTimestamp) => set({ lastSyncTimestamp }),
}));
