/*
 * Turns contents, flashcard sets and courses into plain records with the field names that their
 * receiver expects. The caller passes `now` in seconds, and the dates are counted back from it by
 * the age in days. A content gets its date as text, while sets and courses keep the number of
 * seconds. A course also needs its whole pair, because its totals come from contents that it
 * refers to only by id, partly through other courses.
 */
import type { Content, Course, FlashcardSet, Pair } from "../content/types";
import { shortCaptionRecord } from "./sentences";

const DAY = 86400;

/** The publication time. It is always midnight (UTC), so that it doesn't change during a day. */
export const publishedAt = (now: number, ageDays: number) => now - (now % DAY) - ageDays * DAY;

/**
 * Gives UTC without a time zone mark: 86400 becomes "1970-01-02 00:00:00".
 */
const asText = (seconds: number) =>
  new Date(seconds * 1000).toISOString().slice(0, 19).replace("T", " ");

/**
 * Minutes aren't split into hours: 125 gives "2:05", and 3725 gives "62:05". The seconds should be
 * whole, because the remainder is printed as it is.
 */
const inMinutes = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;

export const contentRecord = (content: Content, now: number) => ({
  id: content.id,
  content_id: content.id,
  action: "add",
  youtube: content.videoId,
  excerpt_start: content.start,
  excerpt_length: content.duration,
  public: asText(publishedAt(now, content.ageDays)),
  title_eng: content.title,
  title_analytic_en: content.title,
  summary: content.about,
  difficulty: content.level,
  unique_words: content.uniqueWords,
  type: content.kind,
  format: content.format,
  order: content.id,
  lesson_id: content.lessonId,
  excerptLengthHMS: inMinutes(content.duration),
  featured_words: content.featuredWords,
  topics: content.topics.join(","),
  rating: content.rating.average,
  rating_count: content.rating.count,
  captions: content.captions.map(shortCaptionRecord),
});

export const setRecord = (set: FlashcardSet, now: number) => ({
  id: set.id,
  action: "add",
  name: set.name,
  title_analytic_en: set.name,
  publish_date: publishedAt(now, set.ageDays),
  difficulty: set.level,
  words_count: set.definitionIds.length,
  is_official: 1,
  description: set.about,
  subscribers: set.subscribers,
  words: set.definitionIds.map((definition_id, index) => ({
    definition_id,
    date_added: publishedAt(now, set.ageDays),
    order: index + 1,
  })),
});

/** The items of a course; each of its units is replaced by the unit's items. */
function itemsOf(pair: Pair, course: Course): Course["items"] {
  // Units can contain units, so this calls itself until none is left. Courses must therefore not
  // contain each other in a circle, or it would never end.
  return course.items.flatMap((item) => {
    const unit = item.type === "playlist" && pair.courses.find(({ id }) => id === item.id);
    // A playlist that isn't found among the pair's courses stays in the list as it is.
    return unit ? itemsOf(pair, unit) : item;
  });
}

/**
 * The totals include the contents of nested units, while `items_count` and `entities` cover only
 * the direct items, so a unit counts as one there.
 */
export function courseRecord(pair: Pair, course: Course, now: number) {
  const items = itemsOf(pair, course);
  // Filtering the pair's contents, instead of looking up each item, counts a content once even if
  // several units contain it.
  const contents = pair.contents.filter(({ id }) =>
    items.some((item) => item.type === "content" && item.id === id),
  );
  const sum = (count: (content: Content) => number) =>
    contents.reduce((total, content) => total + count(content), 0);
  const date = publishedAt(now, course.ageDays);
  return {
    id: course.id,
    type: course.type,
    title: course.title,
    short_description: course.short,
    description: course.about,
    difficulty: course.level,
    items_count: course.items.length,
    words_count: sum(({ captions }) => captions.flatMap(({ words }) => words).length),
    unique_words: sum(({ uniqueWords }) => uniqueWords),
    duration: sum(({ duration }) => duration),
    public: date,
    subscribers: course.subscribers,
    entities: course.items.map((item, index) => ({
      entity_id: item.id,
      entity: item.type,
      course_id: course.id,
      weight: index + 1,
      date,
    })),
  };
}
