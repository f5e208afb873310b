import { type EntityProgress, ProgressStore } from "@/core/stores/ProgressStore";

export type ServerProgress = Record<string, readonly ({ id: number } & EntityProgress)[]>;

/** The server calls a course "playlist", and the learner's own playlist "user-playlist". */
const KINDS: Record<string, string> = { playlist: "course", "user-playlist": "playlist" };

/** Updates the learning progress that pages show. */
export class ProgressRefresher {
  setLoading(isLoading: boolean): void {
    ProgressStore.getState().setIsLoading(isLoading);
  }

  /** Replaces all progress, because the server leaves out items without any. */
  setProgressFromServer(data: ServerProgress): void {
    this.setLoading(false);
    const entries = Object.entries(data).flatMap(([kind, list]) =>
      list.map(({ id, ...progress }) => [`${KINDS[kind] ?? kind}-${id}`, progress]),
    );
    if (Object.keys(data).length > 0) ProgressStore.getState().clear();
    ProgressStore.getState().setProgress(Object.fromEntries(entries));
  }
}
