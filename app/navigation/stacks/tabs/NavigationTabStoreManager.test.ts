/*
 * Checks which tab the app opens with, and whether courses are found for given levels.
 */
import { PAGES } from "@/core/routes/PAGES";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTabStoreManager } from "./NavigationTabStoreManager";

/**
 * Creates a new manager on each call, so a saved tab can only come back through the storage.
 */
const tabsOf = (userId: number) =>
  new NavigationTabStoreManager(StorageFactory.getDefault().setUserId(userId));

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the app opens with Explore if the learner's last tab no longer exists", () => {
  tabsOf(7).setNavigationTab(PAGES.SEARCH.INDEX);
  tabsOf(8).setNavigationTab(PAGES.COURSES.INDEX);
  tabsOf(10).setNavigationTab("PAGE_PROTOTYPE");
  // Learner 8 gets Explore because a new manager assumes that there are no courses until `reload`
  // has run. Learner 9 has no tab saved here, and learner 10 has an unknown one.
  expect([7, 8, 9, 10].map((id) => tabsOf(id).getSavedNavigationTab())).toEqual([
    PAGES.SEARCH.INDEX,
    PAGES.EXPLORE.INDEX,
    PAGES.EXPLORE.INDEX,
    PAGES.EXPLORE.INDEX,
  ]);
});

test("the tab manager reports whether there are courses for the learner's levels", async () => {
  await installDatabase("es-en");
  const answers: boolean[] = [];
  for (const levels of [
    [1, 2],
    [5, 6],
  ]) {
    // Awaited one by one, so the answers keep the order of the levels.
    await tabsOf(7)
      .setDifficultyLevel(levels)
      .reload((answer) => answers.push(answer));
  }
  expect(answers).toEqual([true, false]);
});
