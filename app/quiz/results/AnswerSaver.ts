/*
 * Turns an answer into saved progress. Both public methods pass an update function to `change`,
 * which reads the current row or starts a new one, applies the function, and writes the result.
 * Answers about a sentence are also written for other captions with that sentence. After the
 * transaction, the saved rows are handed to `FluencyManager` for a refresh.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import type { FluencyType } from "@/core/shared/FluencyType";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import { SRSCalculator } from "@/database/review/SRSCalculator";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { SRSSettingsData } from "@/preferences/SRSSettingsManager";
import { FluencySaver } from "@/sync/fluency/FluencySaver";
import { inTransaction } from "@/sync/inTransaction";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";
import type { QuizEventType } from "../events/QuizEventType";
import { AnswerCounter } from "./AnswerCounter";

/** Initial values. The easiness factor can start at 0, because the first intervals are fixed. */
const NEVER_ASKED: FluencyType = {
  id: null,
  captionId: null,
  definitionId: null,
  l1_correct: 0,
  l1_incorrect: 0,
  l2_correct: 0,
  l2_incorrect: 0,
  due: null,
  ef: 0,
  interval: 1,
  iteration: 1,
  last_answer: 0,
  already_known: 0,
};

/** Updates the learner's progress on a word or sentence after an answer. */
export class AnswerSaver {
  private readonly counter: AnswerCounter;
  private readonly repetition: SRSCalculator;

  constructor(settings: QuizSettingsData, srsSettings: SRSSettingsData) {
    this.counter = new AnswerCounter(settings);
    this.repetition = new SRSCalculator(srsSettings);
  }

  saveResult(event: QuizEventType, isCorrect: boolean): Promise<void> {
    return this.change(event, (row) => {
      // Counting comes first, so the schedule is calculated from a row that already includes this
      // answer.
      const counted = this.counter.updateFluencyWithAnswer(row, event, isCorrect);
      return this.repetition.calculate(counted, isCorrect);
    });
  }

  /** Marks a word or sentence as already known. Words are also marked in the vocabulary. */
  saveAlreadyKnown(event: QuizEventType): Promise<void> {
    const markWord = async ({ definitionId }: FluencyType) => {
      // Rows about sentences have no definition ID, so the vocabulary isn't touched for them.
      if (definitionId) await new VocabSaver().markAsKnown(definitionId, User.getCurrent().id);
    };
    // Counters and schedule stay as they are; just the mark and the time of the last answer
    // change.
    return this.change(event, (row) => ({ ...row, already_known: 1 }), markWord);
  }

  /** Reads and writes in one transaction, so that quick answers about the same word all count. */
  private async change(
    event: QuizEventType,
    update: (row: FluencyType) => FluencyType,
    writeMore?: (row: FluencyType) => Promise<void>,
  ): Promise<void> {
    const rows = await inTransaction(async ({ inserter, remover }) => {
      // The time is set after the update, so it replaces whatever the update returned. The copies
      // below are made from this row and get the same time.
      const row = {
        ...update(await fetchRow(event)),
        last_answer: new DateManager().currentTimestamp(),
      };
      const rows = [row, ...(await copiesForSameSentence(row, event))];
      await new FluencySaver(inserter, remover).save(rows);
      // Runs inside the transaction callback, so an error here rejects the whole save and the
      // refresh below is skipped.
      await writeMore?.(row);
      return rows;
    });
    new FluencyManager().refreshItems(rows);
  }
}

async function fetchRow({ definition, caption }: QuizEventType): Promise<FluencyType> {
  const fetcher = new FluencyFetcher(User.getCurrent().id);
  // The definition takes precedence if an event has both a definition and a caption. With neither,
  // the list of IDs is empty.
  const [row] = definition
    ? await fetcher.fetchDefinitionsFluencyWithIds([definition.id])
    : await fetcher.fetchCaptionsFluencyWithIds(caption ? [caption.id] : []);
  // A first answer finds no row and starts from the initial values, with one of the two IDs filled
  // in.
  return (
    row ?? {
      ...NEVER_ASKED,
      definitionId: definition?.id ?? null,
      captionId: definition ? null : (caption?.id ?? null),
    }
  );
}

/** Returns the same values for all other captions with the same sentence. */
async function copiesForSameSentence(
  row: FluencyType,
  { caption, definition }: QuizEventType,
): Promise<FluencyType[]> {
  if (!caption || definition) return [];
  const same: CaptionType[] = await new CaptionsFetcher().fetchSimilarCaptions(caption);
  // The answered caption is left out because its row is already in the list. If captions 1, 2 and
  // 3 share a sentence and 2 was answered, this returns rows for 1 and 3. They take over the
  // values of the answered row instead of adding to their own.
  return same.filter(({ id }) => id !== caption.id).map(({ id }) => ({ ...row, captionId: id }));
}
