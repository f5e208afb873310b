/*
 * Builds the playable items and the example sentences of a language pair from its text files. The
 * file in the taught language leads: its sentences are matched by position with those of the
 * English version and of the learner's version. Each item is first built alone, with its captions
 * laid on a timeline; only when all of them exist can it be decided which item teaches which word.
 * Mistakes in the texts are reported, and a usable value takes their place where there is one.
 */
import { Fields } from "./fields";
import { FORMATS, TOPICS } from "./genres";
import { captionId, sentenceHash, steadyNumber } from "./ids";
import { definitionIdsOf, makeSentence, type PairBuilder } from "./pairBuilder";
import { plainText } from "./sentence";
import { type Block, listSources, readBlocks, type SourceSentence } from "./source";
import { estimateSeconds, makeTimeline } from "./timing";
import { type Caption, type Content, SCENES, type Sentence, VOICES, type Voice } from "./types";

const LEAST_CAPTIONS = 8;
const MOST_CAPTIONS = 20;

/** A story in the language that is taught, and its versions in other languages. */
interface Story {
  slug: string;
  own: Block;
  /** The English version. Fields that the other versions lack are taken from it. */
  english: Block | undefined;
  /** The version in the learner's language. */
  translated: Block | undefined;
}

/** The items of the language pair, and sentences that are only used as examples. */
export function readTexts(builder: PairBuilder): { contents: Content[]; examples: Sentence[] } {
  const slugs = listSources(builder.learnt);
  // A story that `readStory` gives up becomes an empty array here, which `flatMap` removes.
  const storiesOf = (name: RegExp) =>
    slugs.filter((slug) => name.test(slug)).flatMap((slug) => readStory(builder, slug) ?? []);
  const examples = storiesOf(/^examples/).flatMap((story) =>
    story.own.sentences.map((source, index) =>
      makeSentence(builder, story.own.file, source, {
        translation: translate(builder, story, source, index),
        voice: "narrator",
        isTaught: true,
      }),
    ),
  );
  const contents = storiesOf(/^\d+-/).map((story) => makeContent(builder, story));
  return { contents: chooseFeaturedWords(contents), examples };
}

/** Makes each item teach only the words that no easier item teaches. */
function chooseFeaturedWords(contents: Omit<Content, "featuredWords">[]): Content[] {
  // The key may be null, because words without a definition are looked up below as well. They are
  // never found, so they aren't featured.
  const levels = new Map<number | null, number>();
  // Going from hard to easy, the last write wins, so the map ends with the lowest level that
  // teaches a word. If items of levels 3 and 1 share a word, it is set to 3, then to 1, and the
  // item of level 3 loses it. Items of the same level both keep it.
  const fromHard = [...contents].sort((a, b) => b.level - a.level);
  for (const { level, captions } of fromHard) {
    for (const id of definitionIdsOf(captions, true)) levels.set(id, level);
  }
  return contents.map((content) => {
    for (const word of content.captions.flatMap((caption) => caption.words)) {
      // This changes the captions' own words and can only switch `featured` off. The count below
      // must come after it.
      word.featured &&= levels.get(word.definitionId) === content.level;
    }
    return { ...content, featuredWords: definitionIdsOf(content.captions, true).size };
  });
}

/** Reads a story. Returns undefined if it hasn't been translated into the learner's language. */
function readStory(builder: PairBuilder, slug: string): Story | undefined {
  // Format problems in the other versions are ignored here; the builder's report is used for the
  // taught language's file alone. Only the first block of a file is the story.
  const read = (language: string, report = () => {}) =>
    readBlocks(`${language}/${slug}.txt`, report)[0];
  const own = readBlocks(`${builder.learnt}/${slug}.txt`, builder.report)[0];
  const english = read("en");
  const translated = builder.locale === "en" ? english : read(builder.locale);
  // In an English pair the story stays even without an English file, because its sentences can
  // carry their translations in "=" lines.
  if (!own || (builder.locale !== "en" && !translated)) return undefined;
  // Translations are found by index, so one sentence too many or too few would shift those after
  // it.
  if (translated && translated.sentences.length !== own.sentences.length) {
    const other = `${translated.file} has ${translated.sentences.length}`;
    builder.report(own, `has ${own.sentences.length} sentences, but ${other}: they must match`);
  }
  return { slug, own, english, translated };
}

function translate(
  builder: PairBuilder,
  story: Story,
  source: SourceSentence,
  index: number,
): string {
  // For learners of English in English, the sentences need no translation.
  if (builder.learnt === builder.locale) return "";
  // A "=" line is English, so it serves only English-speaking learners, and it goes before the
  // English file.
  if (builder.locale === "en" && source.english) return source.english;
  const text = story.translated?.sentences[index]?.text;
  if (text) return plainText(builder.locale, text);
  const place = { file: story.own.file, line: source.line };
  builder.report(place, "needs a translation in a line '= ...' below it");
  return "";
}

function makeContent(builder: PairBuilder, story: Story): Omit<Content, "featuredWords"> {
  const { slug, own, english, translated } = story;
  // `fields` may fall back to the English version, which suits settings such as level or scene.
  // `told` has no such fallback, so that an `about` in the wrong language isn't shown unnoticed.
  const fields = new Fields(builder.report, own, english);
  const told = new Fields(builder.report, translated ?? own);
  // The slug begins with digits and a hyphen, as `readTexts` selects it, so this is a number:
  // "12-market" gives 12, and "es-12" as the video's id when Spanish is taught.
  const id = Number.parseInt(slug, 10);
  const videoId = `${builder.learnt}-${id}`;
  if (!told.text("about")) told.refuse("about", "needs a line 'about: ...'");
  const formats = FORMATS.map((format) => format.id);
  const timed = makeCaptions(builder, story, fields);
  return {
    id,
    slug,
    kind: fields.oneOf("kind", ["video", "audio"]),
    title: (translated ?? own).title,
    about: told.text("about"),
    level: fields.oneOf("level", [1, 2, 3, 4, 5, 6]),
    topics: readTopics(fields),
    format: fields.oneOf("format", formats),
    scene: fields.oneOf("scene", SCENES),
    videoId,
    lessonId: fields.text("lesson") === "yes" ? `${videoId}-lesson` : null,
    ageDays: fields.number("days", 35 + steadyNumber(slug, 300)),
    views: 40 + steadyNumber(`${slug} views`, 5000),
    rating: {
      average: 3.5 + steadyNumber(`${slug} stars`, 16) / 10,
      count: 3 + steadyNumber(`${slug} ratings`, 200),
    },
    uniqueWords: definitionIdsOf(timed.captions).size,
    ...timed,
  };
}

function readTopics(fields: Fields): number[] {
  // Text that isn't a number becomes NaN, which is no known topic and is therefore refused below.
  const ids = fields.list("topics").map(Number);
  const known = TOPICS.map((topic) => topic.id);
  if (!ids.length || ids.some((id) => !known.includes(id))) {
    fields.refuse("topics", `"topics" must be some of: ${known.join(", ")}`);
  }
  return ids;
}

/** Reads the voice of each speaker, as in "Ana woman, Luis man". */
function readVoices(fields: Fields): Map<string, Voice> {
  // The empty name stands for lines without a speaker, so these have a voice even if the story
  // lists none.
  const voices = new Map<string, Voice>([["", "narrator"]]);
  for (const pair of fields.list("voices")) {
    // Splits at the last space, so names may contain spaces: "Old Ana woman" gives "Old Ana" and
    // "woman". A single word leaves `word` empty and is refused.
    const [name = "", word = ""] = pair.split(/\s+(?=\S+$)/);
    const voice = VOICES.find((one) => one === word);
    if (voice) voices.set(name, voice);
    else fields.refuse("voices", `"${pair}" must end with one of: ${VOICES.join(", ")}`);
  }
  return voices;
}

/** Returns a sentence's speaker. Stories without `voices` have the English version's speakers. */
function speakerOf({ own, english }: Story, source: SourceSentence, index: number): string {
  // Without `voices` of its own, the story gets the English version's list, whose names may be
  // spelled differently. The speaker must then come from that version, too, or the lookup would
  // fail.
  if (own.fields.has("voices")) return source.speaker;
  return english?.sentences[index]?.speaker ?? source.speaker;
}

function makeCaptions(builder: PairBuilder, story: Story, fields: Fields) {
  const { own, slug } = story;
  const count = own.sentences.length;
  if (count < LEAST_CAPTIONS || count > MOST_CAPTIONS) {
    builder.report(own, `has ${count} sentences, not ${LEAST_CAPTIONS} to ${MOST_CAPTIONS}`);
  }
  const isTaught = fields.text("featured") !== "no";
  const voices = readVoices(fields);
  const start = fields.number("start", 0);
  // The timeline moves on with each call of `place`, so captions must be placed once each and in
  // order. With a start of 10, a first sentence of 2 seconds runs from 10.5 to 12.5, and the next
  // begins at 12.95.
  const timeline = makeTimeline(start);
  const captions = own.sentences.map((source, index): Caption => {
    const speaker = speakerOf(story, source, index);
    const voice = voices.get(speaker);
    // The second condition catches a line that has a speaker here but none in the English version.
    // Its empty name would otherwise find the narrator's voice without a report.
    if (!voice || (source.speaker && !speaker)) {
      const name = speaker || source.speaker;
      builder.report(
        { file: own.file, line: source.line },
        `"${name}:" isn't one of the voices here`,
      );
    }
    const said = {
      voice: voice ?? "narrator",
      translation: translate(builder, story, source, index),
    };
    const sentence = makeSentence(builder, own.file, source, { ...said, isTaught });
    // A measured length wins over the estimate. It is looked up by the recording's id, so the
    // sentence has to be made first.
    const seconds = builder.durations[sentence.audio] ?? estimateSeconds(sentence.text);
    return {
      ...sentence,
      id: captionId(Number.parseInt(slug, 10), index + 1),
      speaker,
      voice: said.voice,
      hash: sentenceHash(sentence.text),
      ...timeline.place(seconds),
    };
  });
  // `duration` depends on the captions placed so far and may be asked only after the loop.
  return { start, duration: timeline.duration(), captions };
}
