/*
 * Drives `useAppNavigator` and `AppNavigator` through a small tree of real navigators: a root
 * stack holds the tabs and a modal `Sheet`, and each tab holds a stack of its own. Whenever a page
 * renders, it stores its navigator in a map under its name. A test lets one page navigate through
 * `move` and then compares the route names in the state around a page. The map outlives the pages,
 * so a test can also use the navigator of a page that has already been closed.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, cleanup, render } from "@testing-library/react";
import { Text } from "react-native";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { NavigationTree } from "./NavigationTree";
import { useAppNavigator } from "./useAppNavigator";

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Home = createNativeStackNavigator();
const Find = createNativeStackNavigator();

/** An `AppNavigator` that accepts any route name, because this test defines its own pages. */
type FreeNavigator = Pick<AppNavigator, "getNavigation"> & {
  /**
   * Each method returns the navigator again, so tests can chain several moves without a render
   * between them.
   */
  [Move in "go" | "replace"]: (name: string, params?: object) => FreeNavigator;
} & { [Move in "back" | "setAnchor" | "goToAnchor" | "removeAllPrevious"]: () => FreeNavigator };

const navigators = new Map<string, FreeNavigator>();
const navigatorOf = (name: string): FreeNavigator => {
  const navigator = navigators.get(name);
  if (!navigator) throw new Error(`${name} was never drawn`);
  return navigator;
};
/**
 * Reads the navigator that contains the page, not the page itself. This is why `Sheet` can still
 * be asked after it was closed: the root stack then answers with `["Tabs"]`.
 */
const stateAround = (name: string) => navigatorOf(name).getNavigation().getState();
const namesAround = (name: string) => stateAround(name).routes.map((route) => route.name);
/**
 * The async `act` lets state updates and effects finish before the test goes on. `void` drops the
 * navigator that `how` returns.
 */
const move = (from: string, how: (navigator: FreeNavigator) => unknown) =>
  act(async () => void how(navigatorOf(from)));

/**
 * Called once per page at module level, because a component created during a render would be a new
 * type each time and would lose its state.
 */
const page = (name: string) => () => {
  navigators.set(name, useAppNavigator() as unknown as FreeNavigator);
  return <Text>{name}</Text>;
};
const List = page("List");
const Lesson = page("Lesson");
const Word = page("Word");
const Results = page("Results");
const Sheet = page("Sheet");

const HomeStack = () => (
  <Home.Navigator>
    <Home.Screen name="List" component={List} />
    <Home.Screen name="Lesson" component={Lesson} />
    <Home.Screen name="Word" component={Word} />
  </Home.Navigator>
);
const FindStack = () => (
  <Find.Navigator>
    <Find.Screen name="Results" component={Results} />
  </Find.Navigator>
);
const TabScreens = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={HomeStack} />
    <Tabs.Screen name="Find" component={FindStack} />
  </Tabs.Navigator>
);

const mount = () =>
  render(
    <NavigationTree>
      <Root.Navigator screenOptions={{ animation: "none" }}>
        <Root.Screen name="Tabs" component={TabScreens} />
        <Root.Screen name="Sheet" component={Sheet} options={{ presentation: "modal" }} />
      </Root.Navigator>
    </NavigationTree>,
  );

/**
 * Silences the navigation log for the whole file. The spy is shared by the tests, so the last one
 * looks only at the latest call.
 */
const logged = vi.spyOn(console, "log").mockImplementation(() => {});

beforeEach(() => {
  // A static field, so the value from the previous test would otherwise still be there.
  AppNavigator.currentPage = "";
  mount();
});
afterEach(cleanup);

test("go() finds pages in the current navigator, its parents and its children", async () => {
  await move("List", (navigator) => navigator.go("Lesson", { id: 7 }));
  expect(namesAround("List")).toEqual(["List", "Lesson"]);

  await move("Lesson", (navigator) => navigator.go("Sheet"));
  expect(namesAround("Sheet")).toEqual(["Tabs", "Sheet"]);
  expect(AppNavigator.currentPage).toBe("Sheet");

  // `Word` isn't in the root stack but in the `Home` stack below `Tabs`, so `Sheet` has to close
  // and `Word` goes on top of `Lesson`.
  await move("Sheet", (navigator) => navigator.go("Word"));
  expect(namesAround("List")).toEqual(["List", "Lesson", "Word"]);
  expect(namesAround("Sheet")).toEqual(["Tabs"]);
});

test("go() returns to a page that is already open instead of opening it again", async () => {
  await move("List", (navigator) => navigator.go("Lesson", { id: 7 }));
  await move("Lesson", (navigator) => navigator.go("Word").go("Sheet"));
  await move("Sheet", (navigator) => navigator.go("Lesson"));
  expect(namesAround("List")).toEqual(["List", "Lesson"]);
  // The second `go("Lesson")` passes no params, so `{ id: 7 }` shows that the open page was kept.
  expect(stateAround("Lesson").routes.at(-1)?.params).toEqual({ id: 7 });
});

test("navigating does nothing if the route is unknown or the current page is unmounted", async () => {
  const before = stateAround("List");
  await move("List", (navigator) => navigator.go("Nowhere"));
  // `toBe` compares identity: the state object mustn't even be replaced by an equal one.
  expect(stateAround("List")).toBe(before);

  // Taken before the remount, because the new `List` overwrites the entry in the map. The last
  // line therefore checks the new tree.
  const dead = navigatorOf("List");
  cleanup();
  mount();
  dead.go("Lesson").replace("Word").back().removeAllPrevious();
  expect(namesAround("List")).toEqual(["List"]);
});

test("calling back() twice on a page only closes that page", async () => {
  await move("List", (navigator) => navigator.go("Lesson"));
  await move("Lesson", (navigator) => navigator.go("Word"));
  await move("Word", (navigator) => navigator.back());
  // `Word` is already closed here. If its navigator acted on the page now in front, `Lesson` would
  // be closed too, leaving only `List`.
  await move("Word", (navigator) => navigator.back());
  expect(namesAround("List")).toEqual(["List", "Lesson"]);
});

test("goToAnchor() returns to the page with the anchor if there is one", async () => {
  await move("List", (navigator) => navigator.go("Lesson"));
  await move("Lesson", (navigator) => navigator.go("Sheet"));
  await move("Sheet", (navigator) => navigator.goToAnchor());
  expect(namesAround("List")).toEqual(["List", "Lesson"]);

  // Now `Lesson` is the anchor with `Word` and `Sheet` above it. Both have to go, while the case
  // without an anchor only closed `Sheet`.
  await move("Lesson", (navigator) => navigator.setAnchor().go("Word").go("Sheet"));
  await move("Sheet", (navigator) => navigator.goToAnchor());
  expect(namesAround("List")).toEqual(["List", "Lesson"]);
});

test("the code for resetting a password isn't logged", async () => {
  await move("List", (navigator) =>
    navigator.go(PAGES.AUTH.CHANGE_PASSWORD, { code: "secret", from: "mail" }),
  );
  expect(logged).toHaveBeenLastCalledWith(
    '[NAVIGATION] Navigate to "PAGE_AUTH_CHANGE_PASSWORD" with params: "{"from":"mail"}"',
  );
});
