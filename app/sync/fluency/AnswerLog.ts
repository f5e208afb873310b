import { groupBy } from "@/core/helpers/groupBy";
import type { FluencyType } from "@/core/shared/FluencyType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { ANSWER_LISTS } from "@/database/changeLog/entityKindNumbers";
import { OfflineConnectionSaver } from "@/database/changeLog/OfflineConnectionSaver";
import type { ApiFluencyType } from "@/database/fluency/ApiFluencyType";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { answersOnTop, type Standing, wasAnswered } from "./answersOnTop";

interface Entry {
  pk: number;
  id: number;
  list: string;
  /** The item's `Standing` before the answer, as JSON. "null" if it had never been asked. */
  before: string;
}

/**
 * The server's data about an item. `entity_type` is "word" for words, and another value for
 * captions.
 */
export interface Told extends Standing {
  entity_type: string;
  entity_id: number;
}

export interface FluencyNews {
  fluency: readonly Told[];
  /** IDs of captions that the learner has marked as known. */
  captions: readonly number[];
}

const { word: WORD, caption: CAPTION } = ANSWER_LISTS;
const ENTRIES = `${TABLES.OFFLINE_LIST} WHERE listtype IN ('${WORD}', '${CAPTION}')`;

const listOf = (type: string) => (type === "word" ? WORD : CAPTION);
export const keyOf = (type: string, id: number) => `${listOf(type)} ${id}`;

/**
 * Keeps answers in the change log until the server has received them. Unsent answers are added to
 * those that other devices have sent for the same item, and never replace them.
 */
export class AnswerLog {
  constructor(
    private readonly inserter: DatabaseInsertHelper,
    private readonly remover: DatabaseRemoveHelper,
    private readonly database = CurrentDatabase,
  ) {}

  /**
   * Adds answers to the log, with the current state of their items. Call it before you save the new
   * state.
   */
  async note(rows: readonly FluencyType[]): Promise<void> {
    const words = rows.flatMap(({ definitionId }) => definitionId ?? []);
    const captions = rows.flatMap(({ captionId }) => captionId ?? []);
    const standings = await this.readStandings(words, captions);
    const itemOf = (type: string) => (id: number) => {
      const before = JSON.stringify(standings.get(keyOf(type, id)) ?? null);
      return [id, listOf(type), 1, before] as const;
    };
    const items = [...words.map(itemOf("word")), ...captions.map(itemOf("caption"))];
    await new OfflineConnectionSaver().addContents(this.inserter, "answer", items);
  }

  /** Returns the answered items, and the date of the latest answer in the log. */
  async read(): Promise<{ items: Set<string>; until: number }> {
    const rows = await this.database.getList<{ item: string; date: number }>(
      `SELECT listtype || ' ' || obj_id AS item, date FROM ${ENTRIES}`,
    );
    return {
      items: new Set(rows.map(({ item }) => item)),
      until: Math.max(0, ...rows.map(({ date }) => date)),
    };
  }

  /**
   * Returns the answers to words that are now marked as known. `fetchUserFluencyToSync` leaves out
   * these words.
   */
  async readKnownWords(): Promise<ApiFluencyType[]> {
    const words = await this.database.getColumn<number>(
      `SELECT DISTINCT obj_id FROM ${TABLES.OFFLINE_LIST} WHERE listtype = '${WORD}'`,
    );
    const standings = await new FluencyFetcher(undefined, this.database).fetchStandings(words, []);
    return standings.flatMap(({ already_known, ...row }) =>
      already_known && wasAnswered(row) ? [row] : [],
    );
  }

  /** Deletes the answers up to this date, because the server has received them. */
  async clear(until: number): Promise<void> {
    await this.database.execute(`DELETE FROM ${ENTRIES} AND date <= ?`, [until]);
  }

  /** Returns the server's changes with the unsent answers added to them, ready to be saved. */
  async addTo({ fluency, captions }: FluencyNews) {
    const entries = groupBy(
      await this.database.getList<Entry>(
        `SELECT pk, obj_id AS id, listtype AS list, additional AS before FROM ${ENTRIES} ORDER BY date`,
      ),
      ({ list, id }) => `${list} ${id}`,
    );
    if (!entries.size) return { fluency, captions };
    const isAnswered = (row: Told) => entries.has(keyOf(row.entity_type, row.entity_id));
    const answered = fluency.filter(isAnswered);
    const idsOf = (list: string) =>
      answered.filter((row) => listOf(row.entity_type) === list).map((row) => row.entity_id);
    const standings = await this.readStandings(idsOf(WORD), idsOf(CAPTION));
    const result = fluency.filter((row) => !isAnswered(row));
    for (const row of answered) {
      const key = keyOf(row.entity_type, row.entity_id);
      const now = standings.get(key);
      // Captions that were marked as known on this device stay known.
      if (!now || (now.already_known && now.type === "caption")) continue;
      const log = entries.get(key) ?? [];
      const before = log.map((entry): Standing | null => JSON.parse(entry.before));
      const next = answersOnTop(row, [...before, now]);
      await this.rewrite(log, next);
      result.push({ ...row, ...next.at(-1) });
    }
    return {
      fluency: result,
      captions: captions.filter((id) => !entries.has(keyOf("caption", id))),
    };
  }

  private async readStandings(words: readonly number[], captions: readonly number[]) {
    const fetcher = new FluencyFetcher(undefined, this.database);
    const rows = await fetcher.fetchStandings(words, captions);
    return new Map(rows.map((row) => [keyOf(row.type, row.entity), row]));
  }

  /**
   * Updates the log after a response: deletes the answers that the server has received, and
   * corrects the state that is stored with each remaining answer.
   */
  private async rewrite(log: readonly Entry[], standings: readonly Standing[]): Promise<void> {
    const heardCount = log.length - standings.length + 1;
    const unheard = log.slice(heardCount);
    await this.remover.removeWithIDs(
      TABLES.OFFLINE_LIST,
      log.slice(0, heardCount).map(({ pk }) => pk),
    );
    await this.inserter.insertFields(
      TABLES.OFFLINE_LIST,
      ["pk", "additional"],
      unheard.map(({ pk }, index) => [pk, JSON.stringify(standings[index])]),
    );
  }
}
