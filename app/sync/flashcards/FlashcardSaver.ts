import { type Infer, type Reader, read } from "@/api/responseReaders";
import { DateManager } from "@/core/helpers/DateManager";
import { groupBy } from "@/core/helpers/groupBy";
import { FLASHCARD_ALIAS_TEMP_VALUE_MIN } from "@/core/shared/constants";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { OfflineListType } from "@/database/changeLog/changeLogQueries";
import { changedWords, FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import { clock } from "@/platform/clock";

const readWord = read.record(
  { definition_id: read.number },
  { date_added: read.number, order: read.number },
);
const readEntry = read.record(
  { id: read.number },
  {
    /** The temporary ID of a set that was created on a device. `id` is the server's ID for it. */
    alias: read.number,
    action: read.text,
    name: read.text,
    title_analytic_en: read.text,
    publish_date: read.plain,
    difficulty: read.number,
    words_count: read.number,
    is_official: read.number,
    description: read.text,
    subscribers: read.number,
    words: read.list(readWord),
  },
);
type ServerFlashcard = Infer<typeof readEntry>;

const isNumbering = ({ alias = 0 }: ServerFlashcard) => alias >= FLASHCARD_ALIAS_TEMP_VALUE_MIN;
const isRemoved = ({ action }: ServerFlashcard) => action === "remove";

/** Rejects a set without a list of words: saving it would delete the words on this device. */
const readSet: Reader<ServerFlashcard> = (value, name) => {
  const entry = readEntry(value, name);
  if (entry.words || isNumbering(entry) || isRemoved(entry)) return entry;
  throw new Error("A set has no list of words");
};
const readSets = read.list(readSet);
export const readFlashcardList = read.record({
  actions: read.record({ official: readSets, user: readSets }),
});

const SET_COLUMNS = {
  id: "pk",
  name: "name",
  title_analytic_en: "title_analytic_en",
  publish_date: "date_publish",
  difficulty: "difficulty",
  words_count: "words_count",
  is_official: "is_official",
  description: "summary",
  subscribers: "subscribers",
};
const WORD_COLUMNS = ["flashcard", "definition", "date_added", "ordering"];

const now = () => new DateManager().currentTimestamp();

export class FlashcardSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
    private readonly updateHelper: DatabaseUpdateHelper,
    private readonly database = CurrentDatabase,
  ) {}

  /** Saves sets from the server, but keeps the learner's unsent changes to them. */
  async saveFromServer(
    { actions }: Infer<typeof readFlashcardList>,
    unsent: readonly OfflineListType[] = [],
  ): Promise<void> {
    const entries = [...actions.official, ...actions.user];
    const numberings = entries.filter(isNumbering);
    await this.takeNumbers(numberings, new Set(unsent.map(({ id }) => id)));
    const numbers = new Map(numberings.map(({ alias, id }) => [alias, id]));
    const edits = groupBy(unsent, ({ id }) => numbers.get(id) ?? id);
    const sets: ServerFlashcard[] = [];
    for (const entry of entries) {
      if (isNumbering(entry)) continue;
      const set = await this.withEdits(entry, edits.get(entry.id) ?? []);
      if (set) sets.push(set);
    }
    await this.replace(sets);
  }

  /** Adds a set. Returns its temporary ID, which is replaced once the server has assigned one. */
  async addFlashcard(name: string, wordsCount = 0): Promise<number> {
    const id = this.getUniqueFlashcardId();
    await this.insertHelper.insertFields(
      TABLES.FLASHCARD,
      ["pk", "name", "date_publish", "difficulty", "words_count", "is_official"],
      [[id, name, now(), 1, wordsCount, 0]],
    );
    return id;
  }

  getUniqueFlashcardId(): number {
    return clock.now();
  }

  async addItemToFlashcard(flashcardId: number, definitionId: number): Promise<void> {
    const row = [flashcardId, definitionId, now(), 1];
    await this.insertHelper.insertFields(TABLES.FLASHCARD_WORD, WORD_COLUMNS, [row]);
  }

  async removeDefinition(flashcard: number, definition: number): Promise<void> {
    const columns = { flashcard: "flashcard", definition: "definition" };
    await this.removeHelper.removeWithMap(TABLES.FLASHCARD_WORD, columns, [
      { flashcard, definition },
    ]);
  }

  async subscribeUserToFlashcard(flashcardId: number): Promise<void> {
    await this.insertHelper.insertFields(
      TABLES.USER_FLASHCARD,
      ["pk", "is_subscribed", "date_subscribe", "is_favorite"],
      [[flashcardId, 1, now(), 0]],
    );
  }

  async updateWordsCount(flashcardId: number, count: number): Promise<void> {
    const row = [flashcardId, count];
    await this.insertHelper.insertFields(TABLES.FLASHCARD, ["pk", "words_count"], [row]);
  }

  async removeFlashcards(ids: readonly number[]): Promise<void> {
    await this.removeHelper.removeWithIDs(TABLES.FLASHCARD, ids);
    await this.removeWords(ids);
  }

  /**
   * Merges unsent edits into a set from the server. Returns undefined if the server's set must not
   * be saved: it was deleted here or on the server, or an edit has changed the whole set.
   */
  private async withEdits(
    set: ServerFlashcard,
    edits: readonly OfflineListType[],
  ): Promise<ServerFlashcard | undefined> {
    if (!edits.length) return set;
    const changes = edits.map(changedWords);
    if (isRemoved(set) || edits.some(({ flag }) => !flag) || changes.includes(undefined)) return;
    const changed = new Set(changes.flat());
    const here = await new FlashcardsFetcher(this.database).getFlashcardsWords([set.id]);
    const words = [
      ...(set.words ?? []).filter((word) => !changed.has(word.definition_id)),
      ...here.filter((word) => changed.has(word.definition_id)),
    ];
    return { ...set, words, words_count: words.length };
  }

  /** Replaces the temporary IDs of sets with the server's IDs, in all tables. */
  private async takeNumbers(
    numberings: readonly ServerFlashcard[],
    editedIds: ReadonlySet<number>,
  ): Promise<void> {
    const numbers = new Map(numberings.map(({ alias, id }) => [alias as number, id]));
    const fetcher = new FlashcardsFetcher(this.database);
    // If the response with the new ID was lost before, the set may already be stored under that ID.
    const known = await fetcher.getFlashcardsByIDs([...numbers.values()]);
    const knownIds = new Set(known.map(({ id }) => id));
    const isKept = ([alias, id]: [number, number]) => editedIds.has(alias) || !knownIds.has(id);
    const kept = new Map([...numbers].filter(isKept));
    await this.removeFlashcards([
      ...[...numbers.keys()].filter((alias) => !kept.has(alias)),
      ...kept.values(),
    ]);
    // Overlapping syncs can receive the same new ID twice. The second time, the subscription
    // already has this ID and must not be deleted.
    const temporary = await this.getTemporarySubscriptions();
    await this.removeHelper.removeWithIDs(
      TABLES.USER_FLASHCARD,
      temporary.flatMap((alias) => numbers.get(alias) ?? []),
    );
    await this.updateHelper.updateFieldWithCase(TABLES.FLASHCARD, "pk", kept);
    await this.updateHelper.updateFieldWithCase(TABLES.FLASHCARD_WORD, "flashcard", kept);
    await this.updateHelper.updateFieldWithCase(TABLES.USER_FLASHCARD, "pk", numbers);
    await this.updateHelper.updateFieldWithCase(TABLES.PLAYLIST_ITEM, "entity", numbers);
    await this.updateHelper.updateFieldWithCase(TABLES.OFFLINE_LIST, "obj_id", numbers);
  }

  private getTemporarySubscriptions(): Promise<number[]> {
    return this.database.getColumn<number>(
      `SELECT pk FROM ${TABLES.USER_FLASHCARD} WHERE pk >= ${FLASHCARD_ALIAS_TEMP_VALUE_MIN}`,
    );
  }

  private async replace(sets: readonly ServerFlashcard[]): Promise<void> {
    const removed = sets.filter(isRemoved);
    const added = sets.filter((set) => !isRemoved(set));
    await this.removeFlashcards(removed.map(({ id }) => id));
    // Delete the old words first, because some may have been removed from the set on another
    // device.
    await this.removeWords(added.map(({ id }) => id));
    const words = added.flatMap(({ id, words = [] }) =>
      words.map((word) => [id, word.definition_id, word.date_added, word.order]),
    );
    await this.insertHelper.insertFields(TABLES.FLASHCARD_WORD, WORD_COLUMNS, words);
    await this.insertHelper.insertWithMap(TABLES.FLASHCARD, SET_COLUMNS, added);
  }

  private removeWords(ids: readonly number[]): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.FLASHCARD_WORD, "flashcard", ids);
  }
}
