import type { GenreKind } from "@/auth/genres/GenresLoader";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import type { SqlInjector } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { FIELDS } from "@/database/schema/FIELDS";
import { TABLES } from "@/database/schema/TABLES";
import { SelectBuilder } from "@/database/sql/SelectBuilder";
import { contentRows } from "../lists/entityRows";
import { loadEntities } from "../lists/loadEntities";
import { SQLEntityList } from "../lists/SQLEntityList";

const { CONTENT, CONTENT_TOPIC } = ALIAS;

/** What cards show. The rest of ten thousand rows would take longer than these. */
const CARD_COLUMNS = [FIELDS.ID, FIELDS.TYPE, FIELDS.TITLE, FIELDS.DURATION, FIELDS.DIFFICULTY];

type IdsByGenre = Map<number, ReadonlySet<number>>;

/** The ids come as one text: a row for each would take longer than all the rest. */
async function idsBy(
  genre: string,
  content: string,
  ...source: [table: string, alias: string]
): Promise<IdsByGenre> {
  const query = new SelectBuilder()
    .from(...source)
    .field(genre, "genre")
    .field(`GROUP_CONCAT(${content})`, "ids")
    .where(`${genre} IS NOT NULL`)
    .group(genre);
  const rows = await CurrentDatabase.getList<{ genre: number; ids: string }>(query.toStatement());
  return new Map(rows.map(({ genre: id, ids }) => [id, new Set(ids.split(",").map(Number))]));
}

/**
 * All videos and audios that pass the learner's choices, asked for once: a statement for each topic
 * and format would read the same rows fifty times.
 */
export class Catalogue {
  private readonly places = new Map<number, number>();

  private constructor(
    readonly entities: readonly Entity[],
    private readonly genres: Record<GenreKind, IdsByGenre>,
  ) {
    for (const [place, { content }] of entities.entries()) {
      if (content) this.places.set(content.id, place);
    }
  }

  static async load(choices: readonly SqlInjector[]): Promise<Catalogue> {
    const [entities, topic, format] = await Promise.all([
      loadEntities(new SQLEntityList([contentRows()], { columns: CARD_COLUMNS }), choices),
      idsBy(
        CONTENT_TOPIC.TOPIC_ID,
        CONTENT_TOPIC.CONTENT_ID,
        TABLES.CONTENT_TOPIC,
        CONTENT_TOPIC.TABLE,
      ),
      idsBy(CONTENT.FORMAT_ID, CONTENT.ID, TABLES.CONTENT, CONTENT.TABLE),
    ]);
    return new Catalogue(entities, { topic, format });
  }

  /** In the order of the whole. */
  ofGenre(kind: GenreKind, id: number): Entity[] {
    const places: number[] = [];
    for (const content of this.genres[kind].get(id) ?? []) {
      const place = this.places.get(content);
      if (place !== undefined) places.push(place);
    }
    // Numbers of this kind sort without a function that compares them.
    return Array.from(new Uint32Array(places).sort(), (place) => this.entities[place] as Entity);
  }

  /** Also those that the learner has filtered out. */
  countOfGenre(kind: GenreKind, id: number): number {
    return this.genres[kind].get(id)?.size ?? 0;
  }
}
