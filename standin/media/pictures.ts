/*
 * Decides which pictures exist and which of them answers a request. One half builds a map from
 * file names to drawings; the other half turns a type and an id into such a name without drawing
 * anything. The two must build their names in the same way, or a request points to a file that was
 * never made. Words are the special case: they have no file per id, but borrow the picture of a
 * thing, a story or a set.
 */
import { FIRST_OWN_SET } from "../content/ids";
import { loadPair } from "../content/load";
import { PAIR_CODES } from "../content/pairs";
import type { Content, Definition, Pair } from "../content/types";
import { coursePicture, setPicture, userPicture } from "./draw/cards";
import { contentScene } from "./draw/contentScene";
import type { Drawing } from "./draw/Drawing";
import { HEIGHT, WIDTH } from "./draw/scenes";
import { THINGS, type Thing } from "./draw/things";
import { thingsIn } from "./draw/things/naming";
import { pictureOfWord, wordPictures } from "./draw/words";

const FACES = 24;

const contentPicture = (content: Content): Drawing => ({
  width: WIDTH,
  height: HEIGHT,
  shapes: contentScene(content).shapes,
});

const isThing = (name: string | undefined): name is Thing =>
  name !== undefined && Object.hasOwn(THINGS, name);

const englishOf = ({ learnt }: Pair, { simplified, meaning }: Definition) =>
  learnt === "en" ? simplified : meaning;

function thingsOfSet(pair: Pair, ids: number[], text: string): Thing[] {
  const words = ids.flatMap(
    (id) => pair.definitions.find((definition) => definition.id === id) ?? [],
  );
  const nouns = words.filter(({ partOfSpeech }) => partOfSpeech === "noun");
  // The word pictures also include places and people. Names such as "at-kitchen" that have no
  // entry in THINGS are dropped here, because a set's picture is composed of things only.
  const drawable = nouns.map((noun) => pictureOfWord(englishOf(pair, noun))).filter(isThing);
  return [...new Set([...drawable, ...thingsIn(text)])];
}

function picturesOfPair(pair: Pair): [string, Drawing][] {
  const { learnt, contents, sets, courses } = pair;
  const textOf = (id: number) => {
    const item = contents.find((content) => content.id === id) ?? sets.find((set) => set.id === id);
    return item ? `${"title" in item ? item.title : item.name} ${item.about}` : "";
  };
  return [
    ...contents.map((content): [string, Drawing] => [
      `content/${content.id}`,
      contentPicture(content),
    ]),
    ...sets.map((set): [string, Drawing] => {
      const things = thingsOfSet(pair, set.definitionIds, `${set.name} ${set.about}`);
      return [`deck/${learnt}-${set.id}`, setPicture(set.id, things)];
    }),
    ...courses.map((course): [string, Drawing] => {
      const items = course.items.map(({ id }) => textOf(id)).join(" ");
      const things = thingsIn(`${course.title} ${course.about} ${items}`);
      return [`course/${learnt}-${course.id}`, coursePicture(course.id, things)];
    }),
  ];
}

/** All pictures by file name. English texts decide what is drawn. */
export function allPictures(): Map<string, Drawing> {
  // One pair per learnt language is enough: the names contain the learnt language but not the
  // reader's, so "deck/es-1" serves each pair that teaches Spanish.
  const pairs = PAIR_CODES.filter((code) => code.endsWith("-en")).map(loadPair);
  // If a name occurs twice, the later entry replaces the earlier one. Content names carry no
  // language, so content ids must differ between the pairs.
  return new Map([
    ...Array.from({ length: FACES }, (_, i): [string, Drawing] => [`user/${i}`, userPicture(i)]),
    ["deck/own", setPicture(FIRST_OWN_SET - 1, ["heart", "pen", "star"])],
    ...wordPictures().map(([name, drawing]): [string, Drawing] => [`word/${name}`, drawing]),
    ...pairs.flatMap(picturesOfPair),
  ]);
}

/** The picture of a story that contains the word, or of a set that teaches it. */
function placeOfWord(pair: Pair, { id }: Definition): string | undefined {
  const story = pair.contents.find(({ captions }) =>
    captions.some(({ words }) => words.some(({ definitionId }) => definitionId === id)),
  );
  if (story) return `content/${story.id}`;
  const set = pair.sets.find(({ definitionIds }) => definitionIds.includes(id));
  return set && `deck/${pair.learnt}-${set.id}`;
}

const isInExamplesOf = ({ examples }: Definition, id: number) =>
  examples.some(({ sentence }) => sentence.words.some((word) => word.definitionId === id));

/**
 * Returns the picture of a word. Things that can be drawn have a picture of their own. Other words
 * get the picture of a story or set that contains them, or that contains a word whose examples use
 * them.
 */
function pictureOfDefinition(pair: Pair, word: Definition): string | undefined {
  const thing = word.partOfSpeech === "noun" && pictureOfWord(englishOf(pair, word));
  if (thing) return `word/${thing}`;
  // These are the words whose example sentences use this one. The word's own story or set is tried
  // first, then theirs in turn. A word found in no story can thus get the story of a verb whose
  // example contains it.
  const explained = pair.definitions.filter((other) => isInExamplesOf(other, word.id));
  return [word, ...explained].map((each) => placeOfWord(pair, each)).find(Boolean);
}

/** The file name of the picture that the app requests; undefined if there is none. */
export function pictureName(pair: Pair, type: string, id: number): string | undefined {
  const isOf = (things: { id: number }[]) => things.some((thing) => thing.id === id);
  // Id 0 keeps the first face for itself. The others share faces 1 to 23: id 22 gets 23, and id 23
  // starts again at 1.
  if (type === "user") return `user/${id === 0 ? 0 : 1 + (id % (FACES - 1))}`;
  if (type === "content" && isOf(pair.contents)) return `content/${id}`;
  // This must come before the lookup in pair.sets: an id in this range gets the shared picture
  // without being checked against the pair.
  if (type === "deck" && id >= FIRST_OWN_SET) return "deck/own";
  if (type === "deck" && isOf(pair.sets)) return `deck/${pair.learnt}-${id}`;
  if (type === "course" && isOf(pair.courses)) return `course/${pair.learnt}-${id}`;
  const word = pair.definitions.find((definition) => definition.id === id);
  return type === "definitions-images" && word ? pictureOfDefinition(pair, word) : undefined;
}
