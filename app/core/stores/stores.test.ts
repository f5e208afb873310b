/*
 * Checks that resets, saved settings and reload flags work on the real stores. The reset tests
 * compare snapshots of all stores in one table: one taken before any change, one after the
 * learner's data is filled in and one after the reset. The stores are shared by the tests, so the
 * reset at the end of one test prepares the next.
 */
import { keyValueStore } from "@/platform/keyValue";
import { ContentFilterType } from "../shared/contentFilters";
import { CurrentUserStore } from "./CurrentUserStore";
import { DailyGoalStore } from "./DailyGoalStore";
import { DownloadStateStore } from "./DownloadStateStore";
import { ExploreFilterStore } from "./ExploreFilterStore";
import { FluencyStore } from "./FluencyStore";
import { PlayerSubtitleSettingsStore } from "./PlayerSubtitleSettingsStore";
import { PlayNextStore } from "./PlayNextStore";
import { ProgressStore } from "./ProgressStore";
import { RatingStore } from "./RatingStore";
import { ListSectionsStore } from "./reloadFlags";
import { StoreResetManager } from "./StoreResetManager";
import { SystemFlashcardsStore } from "./SystemFlashcardsStore";
import { VocabAddedStore } from "./VocabAddedStore";

/**
 * The keys name the stores in the snapshots. A store added here also needs a change in learn(), or
 * the sign-out test fails.
 */
const stores = {
  CurrentUserStore,
  DailyGoalStore,
  DownloadStateStore,
  ExploreFilterStore,
  FluencyStore,
  PlayerSubtitleSettingsStore,
  PlayNextStore,
  ProgressStore,
  RatingStore,
  SystemFlashcardsStore,
  VocabAddedStore,
};
/**
 * Snapshots include the stores' methods. They compare as equal because a reset keeps the same
 * functions.
 */
const states = () =>
  Object.fromEntries(Object.entries(stores).map(([name, store]) => [name, store.getState()]));

/**
 * Changes every store in the table, so that a reset which leaves one out is noticed.
 */
function learn(): void {
  CurrentUserStore.getState().setData(7, "ana@example.org", "Ana", 3, "student");
  DailyGoalStore.getState().increasePoints(50);
  DownloadStateStore.getState().setData({ "video-1": { downloaded: true } });
  ExploreFilterStore.getState().setFilters({ contentType: ContentFilterType.AUDIO });
  // The cast lets an incomplete object pass the type check. Only a difference from the start state
  // matters here.
  FluencyStore.getState().setData({ "caption-1": { already_known: 1 } as never });
  PlayerSubtitleSettingsStore.getState().setSettings({ hideWord: true });
  PlayNextStore.getState().setTags(["video-1"]);
  ProgressStore.getState().setProgress({ "content-1": { learned: 10, strength: 5 } });
  RatingStore.getState().setRating({ "content-1": { rated: 5 } as never });
  SystemFlashcardsStore.getState().setData({ vocabCount: 9 });
  VocabAddedStore.getState().setVocabData({ 1: 2 });
}

/**
 * Must be taken before the first call of learn(), since the tests measure against it.
 */
const atStart = states();

test("a sign-out resets all stores and the saved filter of the Explore page", () => {
  learn();
  // Proves that each store really was changed. Otherwise the comparison after the reset would also
  // pass for a store that was never filled.
  for (const [name, state] of Object.entries(states())) expect(state).not.toEqual(atStart[name]);
  new StoreResetManager().clearOnLogout();
  expect(states()).toEqual(atStart);
  // Looks at the storage itself, because a correct state in memory doesn't show that the saved
  // copy was replaced.
  expect(String(keyValueStore.get("app-explore-filter"))).toContain("ContentFilterTypeALL");
});

test("a language change resets all stores except for the current user", () => {
  learn();
  // Taken after learn(), so it holds the user with ID 7 who must survive the change.
  const learner = CurrentUserStore.getState();
  new StoreResetManager().clearOnLanguageChange();
  expect(states()).toEqual({ ...atStart, CurrentUserStore: learner });
});

test("a changed caption setting survives a restart, and the other settings stay the same", async () => {
  const { setSettings, reset } = PlayerSubtitleSettingsStore.getState();
  setSettings({ hidePinyin: true });
  const name = "app-player-subtitle-settings";
  // Read before the reset, which overwrites the saved value with the defaults.
  const stored = String(keyValueStore.get(name));
  reset();
  // Imitates a restart: memory holds the defaults while the storage holds the earlier change, and
  // rehydrating must bring that change back.
  keyValueStore.set(name, stored);
  await PlayerSubtitleSettingsStore.persist.rehydrate();
  expect(PlayerSubtitleSettingsStore.getState().settings).toEqual({
    hideWord: false,
    hidePinyin: true,
    hideTranslate: false,
    isUseAutoPause: true,
  });
});

test("a list section that changes twice still counts as changed", () => {
  // This object keeps the old numbers, because touch() creates a new one instead of changing it.
  const { sections, touch } = ListSectionsStore.getState();
  touch("explore");
  touch("explore");
  const after = ListSectionsStore.getState().sections;
  // Explore goes from 0 to 2. A boolean flipped twice would be back at its first value.
  expect(after.explore).not.toBe(sections.explore);
  expect(after.courses).toBe(sections.courses);
});
