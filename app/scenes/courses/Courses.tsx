/*
 * Reads the learner's level from the user store, turns it into level pairs and lets a
 * CoursesDisplayController load the units for them. The loaded units go unchanged into a section
 * list, where one unit is one section: its course becomes the header and its data the rows. When a
 * row reports a press, the data of its course is handed to the queue manager, so the rows and the
 * queue come from the same units.
 */
import { useScrollToTop } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { SectionList } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import {
  CoursesDisplayController,
  type CourseUnit,
} from "@/catalogue/courses/CoursesDisplayController";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { ListSectionsStore } from "@/core/stores/reloadFlags";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { EntityCell } from "@/scenes/shared/cells/EntityCell";
import { InfoBar, InfoBarType } from "@/scenes/shared/headers/InfoBar";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { CourseCell } from "./CourseCell";

/** Lists the courses for the learner's level, each with its items. */
export const Courses = () => {
  const styles = useStyles(CoursesStyles);
  const level = useStore(CurrentUserStore, (state) => state.level);
  const levels = DifficultyLevelManager.getLevelPairs(level);
  // The loader never reads this flag. It stands in the dependency list next to the levels, so that
  // a change in the store can bring about another load for the same level.
  const reloadFlag = useStore(ListSectionsStore, ({ sections }) => sections.courses);
  const { value, failure, reload } = useLoaded(
    () => new CoursesDisplayController(levels).loadData(),
    [levels, reloadFlag],
    LogTag.EXPLORE,
  );

  // Loaded units take precedence over a failure, so the message can't replace a list that is still
  // there. Until there is either, just the info bar shows.
  return (
    <SafeAreaView edges={["top"]} style={styles.page}>
      <InfoBar type={InfoBarType.RIGHT} />
      {value && <CourseList units={value} />}
      {!value && failure && <FailureMessage failure={failure} reload={reload} />}
    </SafeAreaView>
  );
};

/**
 * The index keeps the keys distinct if an item occurs twice in a course: a tag t in rows 0 and 3
 * gives t_0 and t_3.
 */
const keyOf = (entity: Entity, index: number) => `${entity.getTag()}_${index}`;

const CourseList = ({ units }: { units: readonly CourseUnit[] }) => {
  const styles = useStyles(CoursesStyles);

  const list = useRef<SectionList<Entity, CourseUnit>>(null);
  useScrollToTop(list);

  /** Makes the player continue with the next video or audio of the same course. */
  const fillQueue = useCallback(
    (_tag: MediaTag, courseId?: number) => {
      // Without a matching course, the manager gets an empty list rather than the items of another
      // course.
      const unit = units.find(({ course }) => course.getId() === courseId);
      new EntityListQueueManager().prepareListQueueManager(unit?.data ?? []);
    },
    [units],
  );

  return (
    <SectionList
      ref={list}
      sections={units}
      keyExtractor={keyOf}
      renderSectionHeader={({ section }) => (
        <CourseCell entity={section.course} index={section.index} />
      )}
      renderItem={({ item }) => <EntityCell entity={item} onPressed={fillQueue} />}
      stickySectionHeadersEnabled={false}
      initialNumToRender={6}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
};

const CoursesStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  list: {
    gap: { S_0: 16, L_744: 22, XXL_1024: 26 },
    paddingHorizontal: { S_0: 12, L_744: 16, XXL_1024: 20 },
    paddingBottom: { S_0: 20, L_744: 28 },
  },
}));
