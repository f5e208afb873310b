import { inBackground } from "@/api/inBackground";
import { groupBy } from "@/core/helpers/groupBy";
import { LogTag } from "@/core/shared/LogTag";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { ComprehensibleFetcher } from "@/database/captions/ComprehensibleFetcher";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import { ExamplesFetcher } from "@/database/definitions/ExamplesFetcher";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { timers } from "@/platform/timers";
import { CaptionsLoader } from "@/player/captions/CaptionsLoader";
import { DefinitionLoader } from "@/player/definitions/DefinitionLoader";
import { SpeechPreloader } from "@/player/speech/SpeechPreloader";
import type { QuizEventType } from "../events/QuizEventType";
import { DotAlgorithm } from "./DotAlgorithm";

type Events = readonly QuizEventType[];

/** Without network, or with a slow server, a quiz begins with what is on the device. */
const LONGEST_WAIT = 3000;
const HEARD_FIRST = 2;

/** Completes the questions: the words of sentences, sentences that go with words, and their sound. */
export class QuizLoader {
  /** New records: those given stay as they are. */
  async loadQuizData(events: Events): Promise<QuizEventType[]> {
    const complete = new DotAlgorithm().distribute(await this.addSentences(events));
    const speech = new SpeechPreloader();
    await inTime(speech.preloadQuiz(complete.slice(0, HEARD_FIRST)));
    inBackground(speech.preloadQuiz(complete), [LogTag.QUIZ]);
    return complete;
  }

  /** A sentence whose words can't be had isn't asked. */
  private async addSentences(events: Events): Promise<QuizEventType[]> {
    const definitions = unique(
      events.flatMap(({ definition }) => definition ?? []),
      ({ id }) => id,
    );
    const [asked, examples, captions] = await Promise.all([
      loadAskedCaptions(events),
      loadExamples(definitions),
      loadComprehensibleCaptions(definitions),
    ]);
    return events.flatMap((event) => {
      const { definition, caption, sentences } = event;
      if (definition) {
        const added = [
          ...(examples.get(definition.id) ?? []),
          ...(captions.get(definition.id) ?? []),
        ];
        return [{ ...event, sentences: [...sentences, ...added] }];
      }
      const loaded = caption && asked.get(caption.id);
      if (!loaded) return [];
      return [
        { ...event, caption: loaded, answer: new TitlePreparator().getGluedSentence(loaded) },
      ];
    });
  }
}

async function loadAskedCaptions(events: Events): Promise<Map<number, CaptionType>> {
  const captions = events.flatMap(({ caption }) => caption ?? []);
  const complete = captions.filter(hasWords);
  const missing = captions.filter((caption) => !hasWords(caption)).map(({ id }) => id);
  const loaded = await loadCaptions([...new Set(missing)]);
  return new Map([...complete, ...loaded].map((caption) => [caption.id, caption]));
}

async function loadExamples(
  definitions: readonly DefinitionType[],
): Promise<Map<number, ExampleType[]>> {
  if (!definitions.length) return new Map();
  await inTime(new DefinitionLoader().loadDefinitions(definitions));
  const examples = await new ExamplesFetcher().fetchExamplesForDefinitions(
    definitions.map(({ id }) => id),
  );
  const shown = unique(examples.filter(hasWords), ({ uuid }) => uuid);
  return groupBy(shown, ({ definitionId }) => definitionId);
}

/** Sentences of contents that the learner can understand, each of a content's once. */
async function loadComprehensibleCaptions(
  definitions: readonly DefinitionType[],
): Promise<Map<number, CaptionType[]>> {
  if (!definitions.length) return new Map();
  const rows = await new ComprehensibleFetcher().fetchByDefinitionIDs(
    definitions.map(({ id }) => id),
  );
  const loaded = await loadCaptions([...new Set(rows.map(({ captionId }) => captionId))]);
  const captions = new Map(loaded.map((caption) => [caption.id, caption]));
  const byDefinition = groupBy(rows, ({ definitionId }) => definitionId);
  return new Map(
    [...byDefinition].map(([definitionId, own]) => [
      definitionId,
      unique(
        own.flatMap(({ captionId }) => captions.get(captionId) ?? []),
        ({ contentId, hash, id }) => `${contentId}-${hash ?? id}`,
      ),
    ]),
  );
}

async function loadCaptions(ids: readonly number[]): Promise<CaptionType[]> {
  const stored = await fetchWithWords(ids);
  const known = new Set(stored.map(({ id }) => id));
  const missing = ids.filter((id) => !known.has(id));
  if (!missing.length) return stored;
  await inTime(new CaptionsLoader().downloadCaptions(missing));
  return [...stored, ...(await fetchWithWords(missing))];
}

async function fetchWithWords(ids: readonly number[]): Promise<CaptionType[]> {
  const fetcher = new CaptionsFetcher().setWordsFetcher(new WordsFetcher());
  return (await fetcher.fetchCaptionsObjectsByIDs(ids)).filter(hasWords);
}

const hasWords = ({ words }: { words?: readonly unknown[] }) => Boolean(words?.length);

/** The last one of those with the same key, in the place of the first one. */
const unique = <Item>(items: readonly Item[], keyOf: (item: Item) => unknown): Item[] => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

function inTime(work: Promise<unknown>): Promise<unknown> {
  inBackground(work, [LogTag.QUIZ]);
  return Promise.race([work.catch(() => {}), timers.wait(LONGEST_WAIT)]);
}
