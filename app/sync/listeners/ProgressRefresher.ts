import { type EntityProgress, ProgressStore } from "@/core/stores/ProgressStore";

export type ServerProgress = Record<string, readonly ({ id: number } & EntityProgress)[]>;

/** The server calls a course "playlist", and the learner's own playlist "user-playlist". */
const KINDS: Record<string, string> = { playlist: "course", "user-playlist": "playlist" };

/** Brings learning progress in front of the learner. */
export class ProgressRefresher {
  setLoading(isLoading: boolean): void {
    ProgressStore.getState().setIsLoading(isLoading);
  }

  /** The server names what was begun: anything else is back at its start. */
  setProgressFromServer(data: ServerProgress): void {
    this.setLoading(false);
    const entries = Object.entries(data).flatMap(([kind, list]) =>
      list.map(({ id, ...progress }) => [`${KINDS[kind] ?? kind}-${id}`, progress]),
    );
    if (Object.keys(data).length > 0) ProgressStore.getState().clear();
    ProgressStore.getState().setProgress(Object.fromEntries(entries));
  }
}
