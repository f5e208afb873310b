export interface ScreenRoute {
  readonly key?: string;
  readonly name: string;
  readonly params?: object;
}

interface NavigatorState {
  readonly index: number;
  readonly routes: readonly ScreenRoute[];
  /** All routes that the navigator has. */
  readonly routeNames: readonly string[];
}

interface NavigationAction {
  type: string;
  payload: object;
}

/** The part of the navigation library's `navigation` object that `AppNavigator` uses. */
export interface ScreenNavigation {
  navigate(name: string, params?: object, options?: { merge?: boolean; pop?: boolean }): void;
  goBack(): void;
  /** Whether the screen is in front in its own navigator and in all enclosing ones. */
  isFocused(): boolean;
  /** Returns the navigation of the screen that contains this screen's navigator. */
  getParent(): { goBack(): void } | undefined;
  dispatch(action: NavigationAction): void;
  setOptions(options: object): void;
  /** State of the navigator that contains the screen. */
  getState(): NavigatorState;
  /** Returns a function that removes the listener. */
  addListener(event: "focus" | "blur" | "state", onEvent: () => void): () => void;
}
