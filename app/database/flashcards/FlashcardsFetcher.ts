import { groupBy } from "@/core/helpers/groupBy";
import { FLASHCARD_ALIAS_TEMP_VALUE_MIN } from "@/core/shared/constants";
import { CurrentDatabase } from "../CurrentDatabase";
import type { OfflineListType } from "../changeLog/changeLogQueries";
import type { DefinitionType } from "../definitions/DefinitionType";
import { SQLFlashcardDefinitions } from "../definitions/definitionQueries";
import type { FlashcardType, FlashcardWordType } from "./FlashcardType";
import {
  SQLFlashcard,
  SQLFlashcardsIDsContainDefinition,
  SQLFlashcardWords,
  SQLFlashcardWordsCount,
  SQLUsersFlashcardsAll,
} from "./flashcardQueries";
import { currentSetId } from "./setNumbers";

/** A change to a flashcard set, as the server receives it. */
interface ApiFlashcardSyncType {
  /** "new" if the set has no server ID yet; `alias` is then its ID on this device. */
  id: number | "new";
  type: "add" | "remove";
  name: string;
  date: number;
  words: Pick<FlashcardWordType, "definition_id" | "date_added">[];
  /**
   * The definitions that were added or removed. A server that supports this field doesn't change
   * the set's other definitions.
   */
  changed_words?: readonly number[];
  alias?: number;
}

/**
 * The name under which the change log lists changes to the sets themselves. Sets that became
 * favorites are listed under another name.
 */
const OWN_SETS_LIST = "now-learning";

const isNumberedByServer = (id: number) => id < FLASHCARD_ALIAS_TEMP_VALUE_MIN;

/**
 * Returns the definitions that were added or removed, or undefined if the whole set counts as
 * changed.
 */
export const changedWords = ({ additional }: OfflineListType): number[] | undefined =>
  additional ? JSON.parse(additional) : undefined;

export class FlashcardsFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  fetchUserFlashcards(): Promise<FlashcardType[]> {
    return this.database.getList(new SQLUsersFlashcardsAll().toSqlString());
  }

  /** Returns the IDs of the learner's own sets that contain the definition. */
  fetchFlashcardsForDefinition(definitionId: number): Promise<number[]> {
    const query = new SQLFlashcardsIDsContainDefinition(definitionId);
    return this.database.getColumn(query.toSqlString());
  }

  async getFlashcardsByIDs(ids: readonly number[], isWithWords = false): Promise<FlashcardType[]> {
    const query = new SQLFlashcard({}, { ids });
    const flashcards = await this.database.getList(query.toSqlString());
    if (!isWithWords) return flashcards;
    const words = await this.getFlashcardsWords(flashcards.map(({ id }) => id));
    return this.fillFlashcardsWithWords(flashcards, words);
  }

  getFlashcardsWords(ids: readonly number[]): Promise<FlashcardWordType[]> {
    return this.database.getList(new SQLFlashcardWords(ids).toSqlString());
  }

  async getFlashcardsWordsCount(ids: readonly number[]): Promise<number> {
    const query = new SQLFlashcardWordsCount(ids);
    return (await this.database.getValue(query.toSqlString())) ?? 0;
  }

  /**
   * Prepares changed sets for the server. A set that has changed twice is sent twice, both times in
   * its current state.
   */
  async getPreparedFlashcardsToSync(
    changes: readonly OfflineListType[],
  ): Promise<ApiFlashcardSyncType[]> {
    const ofSets = changes.filter(({ type }) => type === OWN_SETS_LIST);
    const flashcards = await this.getFlashcardsByIDs(
      ofSets.map(({ id }) => id),
      true,
    );
    const byId = new Map(flashcards.map((flashcard) => [flashcard.id, flashcard]));
    return ofSets.flatMap((change) => prepare(change, byId.get(change.id)) ?? []);
  }

  fillFlashcardWithWords(
    flashcard: FlashcardType,
    words: readonly FlashcardWordType[],
  ): FlashcardType {
    flashcard.words = words.filter(({ flashcard_id }) => flashcard_id === flashcard.id);
    return flashcard;
  }

  fillFlashcardsWithWords(
    flashcards: FlashcardType[],
    words: readonly FlashcardWordType[],
  ): FlashcardType[] {
    const byFlashcard = groupBy(words, ({ flashcard_id }) => flashcard_id);
    for (const flashcard of flashcards) flashcard.words = byFlashcard.get(flashcard.id) ?? [];
    return flashcards;
  }
}

function prepare(
  change: OfflineListType,
  flashcard: FlashcardType | undefined,
): ApiFlashcardSyncType | undefined {
  const { id, date, flag } = change;
  const type = flag ? "add" : "remove";
  if (!flashcard) {
    // The set has been deleted on this device, so the server has to delete it, too.
    const isKnownThere = !flag && isNumberedByServer(id);
    return isKnownThere ? { id, type, name: "", date, words: [] } : undefined;
  }
  const words = (flashcard.words ?? []).map(({ definition_id, date_added }) => ({
    definition_id,
    date_added,
  }));
  const changed_words = changedWords(change);
  const record = {
    ...({ type, name: flashcard.title, date, words } as const),
    ...(changed_words && { changed_words }),
  };
  return isNumberedByServer(id) ? { id, ...record } : { id: "new", ...record, alias: id };
}

export class FlashcardItemsFetcher {
  /** Loads the words of any set, including the learner's own. */
  loadOfficialItems(flashcardId: number): Promise<DefinitionType[]> {
    const query = new SQLFlashcardDefinitions([currentSetId(flashcardId)]);
    return CurrentDatabase.getList(query.toSqlString());
  }
}
