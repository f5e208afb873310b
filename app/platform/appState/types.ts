export type AppStateName = "active" | "background";

export interface AppState {
  current(): AppStateName;
  /** Calls `onChange` after each change. Returns a function that removes the listener. */
  watch(onChange: (state: AppStateName) => void): () => void;
}
