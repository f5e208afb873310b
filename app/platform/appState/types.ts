export type AppStateName = "active" | "background";

export interface AppState {
  current(): AppStateName;
  /** Calls back at each change; the result ends the watch. */
  watch(onChange: (state: AppStateName) => void): () => void;
}
