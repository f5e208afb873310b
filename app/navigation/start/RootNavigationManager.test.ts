import { RootNavigationManager, RootScreenType } from "./RootNavigationManager";

const { MIGRATION, NAVIGATION, WELCOME } = RootScreenType;
const fail = () => Promise.reject(new Error("broken"));
const succeed = async () => {};
const yes = () => true;

beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
});

test.each([
  ["a learner", { isUserAuthorized: async () => true }, [NAVIGATION]],
  ["nobody", { isUserAuthorized: async () => false }, [WELCOME]],
  ["an update", { needsMigration: yes }, [MIGRATION, NAVIGATION]],
  ["a broken migration", { needsMigration: yes, proceedMigration: fail }, [MIGRATION, NAVIGATION]],
  ["a broken database", { initialize: fail }, [NAVIGATION]],
  ["a broken sign-in", { isUserAuthorized: fail }, [WELCOME]],
])("launching with %s leads to a page", async (_name, changed, expected) => {
  const steps = {
    initialize: succeed,
    needsMigration: (): boolean => false,
    proceedMigration: succeed,
    isUserAuthorized: async () => true,
    ...changed,
  };
  const screens: RootScreenType[] = [];
  await new RootNavigationManager({
    authorizationChecker: steps,
    dbInitializator: steps,
    migrator: steps,
    screenDispatcher: (screen) => screens.push(screen),
  }).prepareRootScreen();
  expect(screens).toEqual(expected);
});
