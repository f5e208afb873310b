/*
 * Writes the topics of a server answer to the topic table with `id` as the primary key; nothing is
 * deleted, so topics that the answer leaves out stay stored.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";

export interface TopicsAnswer {
  data: { id: number; name: string; popularity: number }[];
}

export class TopicSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  async saveFromServer({ data }: TopicsAnswer): Promise<void> {
    const columns = { id: "pk", name: "name", popularity: "popularity" };
    await this.insertHelper.insertWithMap(TABLES.TOPIC, columns, data);
  }
}
