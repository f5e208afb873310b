export interface ScreenRoute {
  readonly key?: string;
  readonly name: string;
  readonly params?: object;
}

interface NavigatorState {
  readonly index: number;
  readonly routes: readonly ScreenRoute[];
  /** All that it could show. */
  readonly routeNames: readonly string[];
}

interface NavigationAction {
  type: string;
  payload: object;
}

/** What the navigation kit gives a screen, as far as the navigator needs it. */
export interface ScreenNavigation {
  navigate(name: string, params?: object, options?: { merge?: boolean; pop?: boolean }): void;
  goBack(): void;
  /** In front in its own navigator, and that one in those around it. */
  isFocused(): boolean;
  /** Of the screen that holds the whole navigator. */
  getParent(): { goBack(): void } | undefined;
  dispatch(action: NavigationAction): void;
  setOptions(options: object): void;
  /** Of the navigator that holds the screen. */
  getState(): NavigatorState;
  /** The result ends the subscription. */
  addListener(event: "focus" | "blur" | "state", onEvent: () => void): () => void;
}
