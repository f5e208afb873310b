import { PAGES } from "@/core/routes/PAGES";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";

const STORAGE_KEY = "NavigationTabSaveManagerCurrentNavigationTabCode";

/** Earlier versions stored the names of tabs that no longer exist. */
const TABS_AT_START: readonly string[] = [
  PAGES.EXPLORE.INDEX,
  PAGES.SEARCH.INDEX,
  PAGES.MY_CONTENT.INDEX,
  PAGES.PROFILE,
];

/** Remembers the tab that a learner pressed last, and whether there is a tab for courses. */
export class NavigationTabStoreManager {
  userDifficultyLevel: readonly number[] = [1, 2];
  private isAnyCourseExist = false;

  constructor(readonly storage: LocalStorage) {}

  /** The courses can't open first: whether there are any is known only after the start. */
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
