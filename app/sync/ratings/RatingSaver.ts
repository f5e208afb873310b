import { type Infer, read } from "@/api/responseReaders";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { RatingFetcher } from "@/database/ratings/RatingFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper, FieldValue } from "@/database/writing/DatabaseInsertHelper";
import type { BrowseContent } from "../content/ContentListResponse";

const readRating = read.record(
  { id: read.number },
  /** `rated` and `comment` are the learner's own, `count` and `avg` come from all learners. */
  { rated: read.number, comment: read.text, count: read.number, avg: read.number },
);
/** Ratings by type of item. */
export const readRatings = read.record({}, { data: read.table(read.list(readRating)) });

type Row = [type: string, entity: number, ...values: FieldValue[]];

export class RatingSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly database = CurrentDatabase,
  ) {}

  /** Only saves the average ratings. The learner's own ratings are kept. */
  async saveContentFromServerList(browse: readonly BrowseContent[]): Promise<void> {
    const rows = browse.flatMap(({ id, content_id, rating = 0, rating_count }): Row[] => {
      const entity = id ?? content_id ?? 0;
      return rating > 0 && entity > 0 ? [["content", entity, rating, rating_count ?? 0]] : [];
    });
    await this.save(["type", "entity", "avg", "count"], rows);
  }

  async saveFromServer({ data = {} }: Infer<typeof readRatings>): Promise<void> {
    const rows = Object.entries(data).flatMap(([type, list]) =>
      list.map(({ id, rated, comment, count, avg }): Row => [type, id, rated, comment, count, avg]),
    );
    await this.save(["type", "entity", "rated", "comment", "count", "avg"], rows);
  }

  /** The server doesn't know the primary keys, so an item's row is found by its type and ID. */
  private async save(columns: string[], rows: readonly Row[]): Promise<void> {
    if (rows.length === 0) return;
    const entities = rows.map(([, entity]) => entity);
    const known = await new RatingFetcher(this.database).fetchRowIds(entities);
    await this.insertHelper.insertFields(
      TABLES.RATING,
      ["pk", ...columns],
      rows.map((row) => [known.get(`${row[0]} ${row[1]}`), ...row]),
    );
  }
}
