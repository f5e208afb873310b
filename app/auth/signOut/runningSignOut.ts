import { DatabaseDownloader } from "@/database/file/DatabaseDownloader";

let running: Promise<void> | undefined;

/** One sign-out at a time: who asks for another gets the end of the running one. */
export function runSignOut(signOut: () => Promise<void>): Promise<void> {
  running ??= signOut().finally(() => {
    running = undefined;
  });
  return running;
}

/** Ends at once when nobody is being signed out. */
export const signOutEnded = async (): Promise<void> => running;

/** For a new learner, who doesn't need the default language that a sign-out may be downloading. */
export function hurrySignOut(): Promise<void> {
  if (running !== undefined) DatabaseDownloader.getInstance().cancel();
  return signOutEnded();
}
