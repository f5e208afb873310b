import type { EntityProgress } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

interface ChannelContentInfo {
  id: number;
  /** Number of words that the learner has added from this item. */
  count: number;
}

/** Hides the progress of channel content, which teaches no words, until the learner adds a word. */
export class ChannelContentProgressManager {
  constructor(private readonly contentFetcher: ChannelContentFetcher) {}

  /** Sets `isHidden` in the given entries and returns them. */
  async getUpdatedTotalProgressDataWithChannelProgress<
    Progress extends Record<string, EntityProgress>,
  >(progress: Progress): Promise<Progress> {
    for (const { id, count } of await this.contentFetcher.fetchChannelContentInfo()) {
      const entry = progress[`content-${id}`];
      if (entry) entry.isHidden = count === 0;
    }
    return progress;
  }
}

export class ChannelContentFetcher {
  constructor(private readonly userId: number) {}

  fetchChannelContentIDs(): Promise<number[]> {
    return new ContentFetcher().fetchAllContentIDs({ featuredWords: 0 });
  }

  fetchChannelContentInfo(): Promise<ChannelContentInfo[]> {
    return CurrentDatabase.getList(new SQLChannelContentWordsCountIDs(this.userId).toSqlString());
  }
}

const { CONTENT, VOCAB } = ALIAS;

export class SQLChannelContentWordsCountIDs extends SQL<ChannelContentInfo> {
  /** With ID 0, the words of all learners are counted. */
  constructor(private readonly userId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const added = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .field(VOCAB.CONTENT_ID, "content")
      .field("COUNT(*)", "count")
      .where(`${VOCAB.ALREADY_KNOWN} = 0 AND ${VOCAB.VISIBLE} = 1`)
      .group(VOCAB.CONTENT_ID);
    if (this.userId) added.where(`${VOCAB.USER_ID} = ?`, this.userId);
    return this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .left_join(added, "added", `added.content = ${CONTENT.ID}`)
      .where(`${CONTENT.FEATURED_WORDS} = 0`)
      .field(CONTENT.ID, "id")
      .field("IFNULL(added.count, 0)", "count");
  }
}
