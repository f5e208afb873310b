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
  ["a signed-in learner", { isUserAuthorized: async () => true }, [NAVIGATION]],
  ["no signed-in learner", { isUserAuthorized: async () => false }, [WELCOME]],
  ["a pending migration", { needsMigration: yes }, [MIGRATION, NAVIGATION]],
  ["a failing migration", { needsMigration: yes, proceedMigration: fail }, [MIGRATION, NAVIGATION]],
  ["a failing database", { initialize: fail }, [NAVIGATION]],
  ["a failing sign-in check", { isUserAuthorized: fail }, [WELCOME]],
])("a launch with %s ends on the right page", async (_name, changed, expected) => {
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
