import { logErrors } from "@/api/inBackground";
import { groupBy } from "@/core/helpers/groupBy";
import { LogTag } from "@/core/shared/LogTag";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { ComprehensibleFetcher } from "@/database/captions/ComprehensibleFetcher";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import { ExamplesFetcher } from "@/database/definitions/ExamplesFetcher";
import { LingualTypeGuards } from "@/database/entities/LingualTypeGuards";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { CaptionsLoader } from "@/player/captions/CaptionsLoader";
import { DefinitionLoader } from "@/player/definitions/DefinitionLoader";
import { SpeechPreloader } from "@/player/speech/SpeechPreloader";
import type { QuizEventType } from "../events/QuizEventType";
import { DotAlgorithm } from "./DotAlgorithm";
import { hasWords } from "./isAskable";

type Events = readonly QuizEventType[];
type Sentence = QuizEventType["sentences"][number];

/**
 * Adds what the events of a quiz need: the words of captions, sentences to show with words, and
 * recordings.
 */
export class QuizLoader {
  /** Definitions whose examples aren't on the device, and captions whose words aren't. */
  private missing: { definitions: DefinitionType[]; captionIds: number[] } = {
    definitions: [],
    captionIds: [],
  };

  /** Returns copies of the events, completed with what is on the device. */
  async loadQuizData(events: Events): Promise<QuizEventType[]> {
    const known = events.map((event) => ({ ...event }));
    await this.complete(known);
    return known;
  }

  /** False if something is missing on the device that the server may have. */
  isWhole(): boolean {
    const { definitions, captionIds } = this.missing;
    return definitions.length + captionIds.length === 0;
  }

  /** Downloads what is missing on the device. Throws if a part of it can't be downloaded. */
  async download(): Promise<void> {
    const { definitions, captionIds } = this.missing;
    const parts = await Promise.allSettled([
      definitions.length && new DefinitionLoader().loadDefinitions(definitions),
      captionIds.length && new CaptionsLoader().downloadCaptions(captionIds),
    ]);
    for (const part of parts) if (part.status === "rejected") throw part.reason;
  }

  /**
   * Completes the events with what is on the device. Changes the given objects, because a running
   * quiz compares events by identity.
   */
  async complete(events: Events): Promise<void> {
    const definitions = unique(
      events.flatMap(({ definition }) => definition ?? []),
      ({ id }) => id,
    );
    const examples = await fetchExamples(definitions);
    const clips = await fetchClips(definitions);
    const asked = events.flatMap(({ caption }) => caption ?? []);
    const captions = await fetchCaptions([
      ...asked.filter((caption) => !hasWords(caption)).map(({ id }) => id),
      ...[...clips.values()].flat(),
    ]);
    this.missing = {
      definitions: definitions.filter(({ id }) => !examples.has(id)),
      captionIds: [...captions].flatMap(([id, caption]) => (caption ? [] : id)),
    };
    for (const event of events) {
      const { definition, caption, sentences } = event;
      if (definition) {
        const shown = [
          ...sentences,
          ...(examples.get(definition.id) ?? []),
          ...(clips.get(definition.id) ?? []).flatMap((id) => captions.get(id) ?? []),
        ];
        event.sentences = new DotAlgorithm().applyForSentences(unique(shown, keyOf));
      }
      const loaded = caption && captions.get(caption.id);
      if (!loaded) continue;
      event.caption = loaded;
      event.answer = new TitlePreparator().getGluedSentence(loaded);
    }
  }

  async preloadSound(events: Events): Promise<void> {
    await logErrors(() => new SpeechPreloader().preloadQuiz(events), [LogTag.QUIZ]);
  }
}

async function fetchExamples(
  definitions: readonly DefinitionType[],
): Promise<Map<number, ExampleType[]>> {
  const ids = definitions.map(({ id }) => id);
  const examples = await new ExamplesFetcher().fetchExamplesForDefinitions(ids);
  return groupBy(examples.filter(hasWords), ({ definitionId }) => definitionId);
}

/**
 * Returns the IDs of captions that illustrate the definitions, by definition ID. The learner can
 * understand these captions.
 */
async function fetchClips(definitions: readonly DefinitionType[]): Promise<Map<number, number[]>> {
  const ids = definitions.map(({ id }) => id);
  const rows = await new ComprehensibleFetcher().fetchByDefinitionIDs(ids);
  const byDefinition = groupBy(rows, ({ definitionId }) => definitionId);
  return new Map([...byDefinition].map(([id, own]) => [id, own.map((row) => row.captionId)]));
}

/** Returns the captions by ID, or undefined for those whose words aren't on the device. */
async function fetchCaptions(
  ids: readonly number[],
): Promise<Map<number, CaptionType | undefined>> {
  const fetcher = new CaptionsFetcher().setWordsFetcher(new WordsFetcher());
  const stored = await fetcher.fetchCaptionsObjectsByIDs([...new Set(ids)]);
  const complete = new Map(stored.filter(hasWords).map((caption) => [caption.id, caption]));
  return new Map(ids.map((id) => [id, complete.get(id)]));
}

/** Captions of the same item count as equal if they have the same sentence. */
const keyOf = (sentence: Sentence): string =>
  LingualTypeGuards.isExampleType(sentence)
    ? sentence.uuid
    : `${sentence.contentId}-${sentence.hash ?? sentence.id}`;

/** Removes duplicates: keeps the last item with each key, at the position of the first one. */
const unique = <Item>(items: readonly Item[], keyOf: (item: Item) => unknown): Item[] => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];
