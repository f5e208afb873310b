/*
 * Checks which screens are shown at the start, and in which order. Each case replaces some steps
 * of a start that succeeds. The dispatched screens are compared as a whole list, so an extra
 * screen fails a case just as a missing one does.
 */
import { RootNavigationManager, RootScreenType } from "./RootNavigationManager";

const { MIGRATION, NAVIGATION, WELCOME } = RootScreenType;
const fail = () => Promise.reject(new Error("broken"));
const succeed = async () => {};
const yes = () => true;

// Keeps the output quiet, because failed steps and an unneeded migration are logged.
beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  vi.spyOn(console, "error").mockImplementation(() => {});
});

test.each([
  [
    "opens the main page if a learner is signed in",
    { isUserAuthorized: async () => true },
    [NAVIGATION],
  ],
  [
    "opens the welcome page if no learner is signed in",
    { isUserAuthorized: async () => false },
    [WELCOME],
  ],
  [
    "opens the migration page before the main page if a migration is pending",
    { needsMigration: yes },
    [MIGRATION, NAVIGATION],
  ],
  [
    "opens the main page even if the migration fails",
    { needsMigration: yes, proceedMigration: fail },
    [MIGRATION, NAVIGATION],
  ],
  ["opens the main page even if the database can't be opened", { initialize: fail }, [NAVIGATION]],
  ["opens the welcome page if the sign-in check fails", { isUserAuthorized: fail }, [WELCOME]],
])("the app %s", async (_name, changed, expected) => {
  // Unchanged, these steps lead straight to NAVIGATION. One object plays all three helpers, as
  // each is asked only for its own methods. If `isUserAuthorized` fails, there is no result, which
  // counts as signed out and gives WELCOME.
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
