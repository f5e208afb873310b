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

/** The columns that cards need. Reading all columns of ten thousand rows would take much longer. */
const CARD_COLUMNS = [FIELDS.ID, FIELDS.TYPE, FIELDS.TITLE, FIELDS.DURATION, FIELDS.DIFFICULTY];

type IdsByGenre = Map<number, ReadonlySet<number>>;

/**
 * Returns the IDs of the items in each topic or format. The query joins the IDs into one string,
 * because reading a separate row for each ID would be slow.
 */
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
 * The videos and audio that match the learner's filters, by topic and format. One query loads all
 * items, because a query for each topic and format would read the same rows fifty times.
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

  /** Returns the items in the same order as `entities`. */
  ofGenre(kind: GenreKind, id: number): Entity[] {
    const places: number[] = [];
    for (const content of this.genres[kind].get(id) ?? []) {
      const place = this.places.get(content);
      if (place !== undefined) places.push(place);
    }
    // A typed array sorts numbers without a compare function, which is faster.
    return Array.from(new Uint32Array(places).sort(), (place) => this.entities[place] as Entity);
  }
}
