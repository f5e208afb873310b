import { groupBy } from "@/core/helpers/groupBy";
import type { FluencyType } from "@/core/shared/FluencyType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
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
  /** How the item stood before the answer, as JSON; null for one that was never asked. */
  before: string;
}

/** An item as the server names it: "word", or anything else for a caption. */
export interface Told extends Standing {
  entity_type: string;
  entity_id: number;
}

export interface FluencyNews {
  fluency: readonly Told[];
  /** Known without an answer. */
  captions: readonly number[];
}

const WORD = "word-answer";
const CAPTION = "caption-answer";
const ENTRIES = `${TABLES.OFFLINE_LIST} WHERE listtype IN ('${WORD}', '${CAPTION}')`;

const listOf = (type: string) => (type === "word" ? WORD : CAPTION);
export const keyOf = (type: string, id: number) => `${listOf(type)} ${id}`;

/**
 * The answers that the server hasn't heard of, in the change log. Other devices may have told it of
 * others meanwhile: then these count on top of them, and not in their place.
 */
export class AnswerLog {
  constructor(
    private readonly inserter: DatabaseInsertHelper,
    private readonly remover: DatabaseRemoveHelper,
    private readonly database = CurrentDatabase,
  ) {}

  /** Before the answered rows take the place of those that are there. */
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

  /** What these answers were about, and the date of the latest one in the log. */
  async read(): Promise<{ items: Set<string>; until: number }> {
    const rows = await this.database.getList<{ item: string; date: number }>(
      `SELECT listtype || ' ' || obj_id AS item, date FROM ${ENTRIES}`,
    );
    return {
      items: new Set(rows.map(({ item }) => item)),
      until: Math.max(0, ...rows.map(({ date }) => date)),
    };
  }

  /** Of words the vocabulary tells that they are known. Until then they were answered, too. */
  async readKnownWords(): Promise<ApiFluencyType[]> {
    const words = await this.database.getColumn<number>(
      `SELECT DISTINCT obj_id FROM ${TABLES.OFFLINE_LIST} WHERE listtype = '${WORD}'`,
    );
    const standings = await new FluencyFetcher(undefined, this.database).fetchStandings(words, []);
    return standings.flatMap(({ already_known, ...row }) =>
      already_known && wasAnswered(row) ? [row] : [],
    );
  }

  /** The server has heard of them. */
  async clear(until: number): Promise<void> {
    await this.database.execute(`DELETE FROM ${ENTRIES} AND date <= ?`, [until]);
  }

  /** What is to be saved of the server's news: what was answered here counts on top of it. */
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
      // A caption that was marked as known here stays so.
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

  /** Each answer keeps its entry, unless the server has heard of it. */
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
