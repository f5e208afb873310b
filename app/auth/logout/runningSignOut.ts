import { DatabaseDownloader } from "@/database/file/DatabaseDownloader";

let running: Promise<void> | undefined;

/** Runs one sign-out at a time. If one is already running, returns its promise. */
export function runSignOut(signOut: () => Promise<void>): Promise<void> {
  running ??= signOut().finally(() => {
    running = undefined;
  });
  return running;
}

/** Resolves when no sign-out is running. */
export const waitForSignOut = async (): Promise<void> => running;

/**
 * Waits for a running sign-out, but cancels its download of the default language: the new learner
 * doesn't need it.
 */
export function hurrySignOut(): Promise<void> {
  if (running !== undefined) DatabaseDownloader.getInstance().cancel();
  return waitForSignOut();
}
