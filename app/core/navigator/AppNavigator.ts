import { LogFactory } from "@/core/logging/LogFactory";
import { PAGES } from "@/core/routes/PAGES";
import type { ParamsFor, ParamsOf, RouteName } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { LoaderStore } from "@/core/stores/LoaderStore";
import { NavigationOptions } from "./NavigationOptions";
import type { ScreenNavigation, ScreenRoute } from "./ScreenNavigation";

/** Parameters that must never be logged. */
const SECRETS: Readonly<Record<string, readonly string[]>> = {
  [PAGES.AUTH.CHANGE_PASSWORD]: ["code"],
};

const log = (text: string) => LogFactory.getOuter().log(text, [LogTag.NAVIGATION]);

const logMove = (name: string, params?: object) => {
  const secrets = SECRETS[name] ?? [];
  const asText = (key: string, value: unknown) => (secrets.includes(key) ? undefined : value);
  log(`Navigate to "${name}"${params ? ` with params: "${JSON.stringify(params, asText)}"` : ""}`);
};

/**
 * Opens other pages from a screen, by route name. Looks for the name in the screen's own navigator,
 * then in the enclosing ones, then in mounted nested ones. If the route is in the history, goes
 * back to it. Ignores unknown names, and does nothing once the screen's navigator is gone.
 */
export class AppNavigator<Page extends RouteName = RouteName> {
  /** The route to return to when a player or a quiz ends. */
  private static anchor = "";
  /** The route in front, or one of `PAGES.ANCHOR_HELPERS` for a player or a quiz. */
  static currentPage = "";

  readonly options: NavigationOptions;

  constructor(
    private readonly navigation: ScreenNavigation,
    private readonly route: ScreenRoute,
  ) {
    this.options = new NavigationOptions(navigation);
  }

  go<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>): this {
    return this.open(name, params);
  }

  /** Does nothing if the learner has already left the page, for example while it was loading. */
  back(): this {
    const { routes } = this.navigation.getState();
    if (routes.some(({ key }) => key === this.route.key)) this.navigation.goBack();
    return this;
  }

  /** Closes the whole stack that contains this page. */
  closeStack(): this {
    this.navigation.getParent()?.goBack();
    return this;
  }

  replace<Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>): this {
    this.navigation.dispatch({ type: "REPLACE", payload: { name, params } });
    return this;
  }

  setAnchor(name: string = this.getCurrentName()): this {
    AppNavigator.anchor = name;
    return this;
  }

  goToAnchor(): this {
    if (AppNavigator.anchor) return this.open(AppNavigator.anchor);
    this.removeAllPrevious().navigation.goBack();
    return this;
  }

  removeAllPrevious(): this {
    const state = this.navigation.getState();
    this.navigation.dispatch({
      type: "RESET",
      payload: { ...state, routes: state.routes.slice(-1), index: 0 },
    });
    return this;
  }

  /** The last route of the navigator. For tabs, this is the last tab, not the visible one. */
  getCurrentName(): string {
    return this.navigation.getState().routes.at(-1)?.name ?? "";
  }

  /** False once another page has been opened on top, or the learner has left this one. */
  isInFront(): boolean {
    return this.navigation.isFocused();
  }

  /** Whether the screen's own navigator has a route with this name. */
  hasRoute(name: string): boolean {
    return this.navigation.getState().routeNames.includes(name);
  }

  getRouteParam<Key extends keyof NonNullable<ParamsOf<Page>>>(
    key: Key,
  ): NonNullable<ParamsOf<Page>>[Key] | null {
    return this.getRouteParams()?.[key] ?? null;
  }

  getRouteParams(): ParamsOf<Page> | undefined {
    return this.route.params as ParamsOf<Page> | undefined;
  }

  getNavigation(): ScreenNavigation {
    return this.navigation;
  }

  getAnimation(): "none" {
    return "none";
  }

  onTabPress(name: string): this {
    logMove(name);
    return this;
  }

  showLoader(): this {
    log("Show loader");
    LoaderStore.getState().setShow(true);
    return this;
  }

  hideLoader(): this {
    log("Hide loader");
    LoaderStore.getState().setShow(false);
    return this;
  }

  subscribeOnFocus(onFocus: () => void): () => void {
    return this.navigation.addListener("focus", onFocus);
  }

  subscribeOnBlur(onBlur: () => void): () => void {
    return this.navigation.addListener("blur", onBlur);
  }

  private open(name: string, params?: object): this {
    logMove(name, params);
    // Without `merge`, going back without parameters would delete those that the route already has.
    this.navigation.navigate(name, params, { pop: true, merge: params === undefined });
    return this;
  }
}
