/*
 * Turns the filters into table sections for the filter page. Each entry of FILTER_BLOCKS takes the
 * current filters and a callback and builds its rows with oneOf, for a single choice, or manyOf,
 * for several. A press computes the new value and reports only the field concerned; nothing is
 * stored here, so the caller has to merge the change and build the sections again.
 */
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { ContentFilterSorting, FilterSettingType } from "@/core/shared/contentFilters";
import type { ExploreFilters } from "@/core/stores/ExploreFilterStore";
import type { TableSection } from "@/core/ui/tables/UIGroupedTable";
import { _ } from "@/i18n/_";
import { DifficultyLevel } from "@/i18n/DifficultyLevel";
import { uiText } from "@/i18n/uiText";
import { PROGRESS_CHOICES } from "@/scenes/shared/lists/PROGRESS_CHOICES";

interface Choice<Value> {
  value: Value;
  title: string;
}

/**
 * Takes only the changed fields. The others must be kept by the receiver.
 */
type Change = (changed: Partial<ExploreFilters>) => void;

/**
 * This array is built once, when the module loads, so the titles are translated later, in oneOf,
 * each time the section is built.
 */
const SORTINGS: readonly Choice<ContentFilterSorting>[] = [
  { value: ContentFilterSorting.RECOMMENDED, title: uiText("Recommended") },
  { value: ContentFilterSorting.UPLOAD, title: uiText("Upload date") },
  { value: ContentFilterSorting.VIEWS, title: uiText("View count") },
  { value: ContentFilterSorting.LENGTH, title: uiText("Length (longest)") },
  { value: ContentFilterSorting.TITLE, title: uiText("Title") },
];

/**
 * Levels count from 1 while the index counts from 0: with three levels the values are 1, 2 and 3.
 * The titles are translated here because manyOf shows titles as they come.
 */
const levels = (): Choice<number>[] =>
  Array.from({ length: DifficultyLevel.getLevelsCount() }, (_level, index) => ({
    value: index + 1,
    title: _(DifficultyLevel.getNumericStyleLevelTitle(index + 1)),
  }));

/**
 * Read from the loader at each build, so the rows follow the genres it holds at that time.
 */
const genres = (kind: "allTopics" | "allFormats"): Choice<number>[] =>
  GenresLoader.getInstance()[kind].map(({ id, name }) => ({ value: id, title: name }));

const oneOf = <Value>(
  headerTitle: string,
  choices: readonly Choice<Value>[],
  chosen: Value,
  choose: (value: Value) => void,
): TableSection => ({
  headerTitle,
  data: choices.map(({ value, title }) => ({
    title: _(title),
    selected: value === chosen,
    // Pressing the selected row chooses the same value again; a single choice can't be cleared.
    onPress: () => choose(value),
  })),
});

/** A section in which several values can be selected. If none is selected, all are allowed. */
const manyOf = (
  headerTitle: string,
  choices: readonly Choice<number>[],
  chosen: readonly number[],
  choose: (values: number[]) => void,
): TableSection => ({
  headerTitle,
  data: [
    { title: _("All"), selected: chosen.length === 0, onPress: () => choose([]) },
    ...choices.map(({ value, title }) => {
      const selected = chosen.includes(value);
      // Builds a new array instead of changing the chosen one. With 2 and 5 chosen, pressing 5
      // gives [2] and pressing 7 gives [2, 5, 7]. Removing the last value leaves an empty array,
      // which selects "All" again.
      const others = chosen.filter((other) => other !== value);
      return { title, selected, onPress: () => choose(selected ? others : [...others, value]) };
    }),
  ],
});

/** The sections of the filter page, one for each setting. */
export const FILTER_BLOCKS: Partial<
  Record<FilterSettingType, (filters: ExploreFilters, change: Change) => TableSection>
> = {
  // A setting without an entry here yields no section, which callers must allow for.
  [FilterSettingType.SORTING]: ({ sorting }, change) =>
    oneOf(_("SORT BY"), SORTINGS, sorting, (value) => change({ sorting: value })),
  [FilterSettingType.DIFFICULTY]: ({ difficulty }, change) =>
    manyOf(_("FILTER BY LEVEL"), levels(), difficulty, (value) => change({ difficulty: value })),
  [FilterSettingType.PROGRESS]: ({ progress }, change) =>
    oneOf(_("FILTER BY PROGRESS"), PROGRESS_CHOICES, progress, (value) =>
      change({ progress: value }),
    ),
  [FilterSettingType.TOPICS]: ({ topics }, change) =>
    manyOf(_("SUBSCRIBED TOPICS"), genres("allTopics"), topics, (value) =>
      change({ topics: value }),
    ),
  [FilterSettingType.FORMATS]: ({ formats }, change) =>
    manyOf(_("SUBSCRIBED FORMATS"), genres("allFormats"), formats, (value) =>
      change({ formats: value }),
    ),
};
