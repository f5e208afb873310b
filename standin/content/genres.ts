/*
 * Holds the fixed lists of topics and formats, and translates their names with the app's own
 * dictionaries. The English name is the lookup key, so renaming a genre also loses its translation
 * until the dictionaries have the new name.
 */
import { es } from "../../app/i18n/dictionaries/es";
import { it } from "../../app/i18n/dictionaries/it";
import { ja } from "../../app/i18n/dictionaries/ja";
import { ko } from "../../app/i18n/dictionaries/ko";
import { pt } from "../../app/i18n/dictionaries/pt";
import { ru } from "../../app/i18n/dictionaries/ru";
import { zh } from "../../app/i18n/dictionaries/zh";

/** The topics that items can have. The app's sign-up uses their ids, and those of the formats. */
export const TOPICS = [
  { id: 1, name: "Business", popularity: 5 },
  { id: 2, name: "Culture", popularity: 6 },
  { id: 3, name: "Everyday life", popularity: 10 },
  { id: 4, name: "Politics and Society", popularity: 2 },
  { id: 5, name: "Science and Tech", popularity: 4 },
  { id: 11, name: "Health and Lifestyle", popularity: 7 },
  { id: 12, name: "Arts and Entertainment", popularity: 8 },
  { id: 16, name: "Food and Cuisine", popularity: 9 },
  { id: 17, name: "Kids", popularity: 3 },
];

/**
 * Ids are only unique within one list: 1 is "Business" there and "Movie Trailer" here. The order
 * is kept apart from the id, so "Shows" has id 9 but comes first.
 */
export const FORMATS = [
  { id: 9, name: "Shows", ordering: 1 },
  { id: 2, name: "Music Videos", ordering: 2 },
  { id: 1, name: "Movie Trailer", ordering: 3 },
];

const DICTIONARIES: Record<string, () => Readonly<Record<string, string>>> = {
  es,
  it,
  ja,
  ko,
  pt,
  ru,
  zh,
};

/** Translates the names of topics or formats into the learner's language. */
export function inLanguageOf<Genre extends { name: string }>(locale: string, genres: Genre[]) {
  // "en" has no dictionary, so texts is undefined and the English names stay.
  const texts = DICTIONARIES[locale]?.();
  return genres.map((genre) => ({ ...genre, name: texts?.[genre.name] ?? genre.name }));
}
