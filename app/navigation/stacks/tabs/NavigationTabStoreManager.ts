import { PAGES } from "@/core/routes/PAGES";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";

const STORAGE_KEY = "NavigationTabSaveManagerCurrentNavigationTabCode";

/** Tabs with which the app can open. Earlier versions stored names of tabs that no longer exist. */
const TABS_AT_START: readonly string[] = [
  PAGES.EXPLORE.INDEX,
  PAGES.SEARCH.INDEX,
  PAGES.MY_CONTENT.INDEX,
  PAGES.PROFILE,
];

/** Stores the learner's last tab, and knows whether there is a tab for courses. */
export class NavigationTabStoreManager {
  userDifficultyLevel: readonly number[] = [1, 2];
  private isAnyCourseExist = false;

  constructor(readonly storage: LocalStorage) {}

  /**
   * Returns the tab to open first. At launch, this is never Courses, because it isn't known yet
   * whether there are any courses.
   */
  getSavedNavigationTab(): string {
    const tab = this.storage.getString(STORAGE_KEY);
    if (TABS_AT_START.includes(tab)) return tab;
    if (tab === PAGES.COURSES.INDEX && this.isAnyCourseExist) return tab;
    this.setNavigationTab(PAGES.EXPLORE.INDEX);
    return PAGES.EXPLORE.INDEX;
  }

  getIsAnyCourseExist(): boolean {
    return this.isAnyCourseExist;
  }

  async reload(onReloaded: (isAnyCourseExist: boolean) => void): Promise<void> {
    this.isAnyCourseExist = await new CoursesFetcher(this.userDifficultyLevel).isAnyCourseExists();
    onReloaded(this.isAnyCourseExist);
  }

  setDifficultyLevel(levels: readonly number[]): this {
    this.userDifficultyLevel = levels;
    return this;
  }

  setNavigationTab(tab: string): void {
    this.storage.setString(STORAGE_KEY, tab);
  }
}
