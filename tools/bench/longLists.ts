import type { VocabularyWord } from "../../standin/actions/vocabulary";
import { loadPair } from "../../standin/content/load";
import type { Content, Word } from "../../standin/content/types";
import type { Standin } from "../../standin/createStandin";

const PAIR = "es-en";
/** The number of captions in a video of 20 minutes. */
const CAPTIONS = 400;
const WORDS_OF_EACH = 8;

/** Adds the words "palabra1", "palabra2" and so on. Their ids are these numbers. */
export function fillDictionary(count: number): void {
  const { definitions } = loadPair(PAIR);
  const model = definitions.find(({ examples }) => examples.length > 0);
  const sentence = model?.examples[0]?.sentence;
  if (!model || !sentence) throw new Error("There is no dictionary.");
  const short = { ...sentence, words: sentence.words.slice(0, 1) };
  for (let id = 1; id <= count; id++) {
    const forms = { traditional: `palabra${id}`, simplified: `palabra${id}` };
    const examples = [{ uuid: `long-${id}`, sentence: short }];
    definitions.push({ ...model, ...forms, id, examples, captionIds: [], alternatives: [] });
  }
}

/** Adds a video with the words of `fillDictionary`. Each of its sentences teaches one word. */
export function addLongVideo(title: string): void {
  const { contents } = loadPair(PAIR);
  const model = contents.find(({ kind }) => kind === "video");
  const caption = model?.captions[0];
  const word = caption?.words[0];
  if (!model || !caption || !word) throw new Error("There is no video.");
  const wordOf = (place: number, order: number): Word => {
    const definitionId = place * WORDS_OF_EACH + order;
    const forms = { traditional: `palabra${definitionId}`, simplified: `palabra${definitionId}` };
    const facts = { featured: order === 1, ignored: false, removeSpace: false };
    return { ...word, ...forms, ...facts, order, definitionId };
  };
  const long: Content = {
    ...model,
    id: 901,
    title,
    ageDays: 0,
    start: 0,
    duration: CAPTIONS * 3,
    featuredWords: CAPTIONS,
    captions: Array.from({ length: CAPTIONS }, (_caption, place) => ({
      ...caption,
      id: 900_000_000 + place,
      hash: `long ${place}`,
      translation: `The sentence number ${place + 1}.`,
      start: place * 3,
      stop: place * 3 + 2,
      words: Array.from({ length: WORDS_OF_EACH }, (_word, order) => wordOf(place, order + 1)),
    })),
  };
  contents.push(long);
}

/** Adds the first words of `fillDictionary` to the learner's vocabulary, the newest first. */
export function learnWords({ state }: Standin, learner: number, count: number): void {
  const words = state.ledger<VocabularyWord>(learner, PAIR, "vocab");
  for (let id = 1; id <= count; id++)
    words.put(id, {
      content_id: null,
      caption_id: null,
      definition_id: id,
      date_added: state.now() - id,
      is_visible: 1,
      added_by_user: 1,
      is_already_known: 0,
    });
}
