/*
 * Maps section types to functions that build the query for a full list.
 * `ExploreController.loadSection` calls the function with the ID and level, then passes the query
 * to `loadEntities` along with the learner's filters and sort order. A type without an entry gives
 * an empty list there. Followed and other topics share one function, as do formats, because
 * following changes the place of a section and not its items.
 */
import { DateManager, DateUnit } from "@/core/helpers/DateManager";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { VALUES } from "@/database/schema/VALUES";
import { SelectBuilder } from "@/database/sql/SelectBuilder";
import { contentRows, flashcardRows } from "../lists/entityRows";
import { SQLEntityList } from "../lists/SQLEntityList";

const { CONTENT, CONTENT_TOPIC, FLASHCARD } = ALIAS;

const NEWEST_LIMIT = 15;

interface Asked {
  /** ID of the topic or format. */
  id?: number;
  /** The learner's level. Undefined if the learner has filtered by levels. */
  level?: number;
}

const ofKind = (kind: string) => () =>
  new SQLEntityList([contentRows().where(`${CONTENT.TYPE} = ?`, kind)]);

const ofTopic = ({ id = 0 }: Asked) => {
  // Topics are stored in a table of their own, so the IDs come from a subquery. With `IN`, an item
  // appears once even if its topic link is duplicated.
  const members = new SelectBuilder()
    .from(TABLES.CONTENT_TOPIC, CONTENT_TOPIC.TABLE)
    .field(CONTENT_TOPIC.CONTENT_ID)
    .where(`${CONTENT_TOPIC.TOPIC_ID} = ?`, id);
  return new SQLEntityList([contentRows().where(`${CONTENT.ID} IN (?)`, members)]);
};

const ofFormat = ({ id = 0 }: Asked) =>
  new SQLEntityList([contentRows().where(`${CONTENT.FORMAT_ID} = ?`, id)]);

const NEWEST = { order: "newest first", limit: NEWEST_LIMIT } as const;

/** The queries for the full list of each kind of section. */
export const EXPLORE_LISTS: Partial<
  Record<ExploreSectionDataType, (asked: Asked) => SQLEntityList>
> = {
  [ExploreSectionDataType.LAST]: ({ level }) => {
    const contents = contentRows();
    // The level is part of the query, so the limit of 15 counts items of that level alone.
    if (level) contents.where(`${CONTENT.DIFFICULTY} = ?`, level);
    return new SQLEntityList([contents], NEWEST);
  },
  [ExploreSectionDataType.MOST_RECENT]: () => {
    // Computed on each call, so the period moves along with the current time.
    const since = new DateManager().currentTimestamp() - DateUnit.SMALL_MONTH;
    return new SQLEntityList([contentRows().where(`${CONTENT.PUBLIC} >= ?`, since)], NEWEST);
  },
  [ExploreSectionDataType.VIDEO]: ofKind(VALUES.VIDEO),
  [ExploreSectionDataType.AUDIO]: ofKind(VALUES.AUDIO),
  [ExploreSectionDataType.FLASHCARDS]: () =>
    new SQLEntityList([flashcardRows().where(`${FLASHCARD.IS_OFFICIAL} = 1`)]),
  [ExploreSectionDataType.SUBSCRIBED_TOPIC]: ofTopic,
  [ExploreSectionDataType.NOT_SUBSCRIBED_TOPIC]: ofTopic,
  [ExploreSectionDataType.SUBSCRIBED_FORMAT]: ofFormat,
  [ExploreSectionDataType.NOT_SUBSCRIBED_FORMAT]: ofFormat,
};
