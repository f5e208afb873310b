import { type Infer, read } from "@/api/responseReaders";
import { FileSystem } from "@/core/files/FileSystem";
import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { LabelledFields, SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { WordSaver } from "@/database/words/WordSaver";
import { CaptionSaver, readFullCaption } from "@/sync/content/CaptionSaver";
import { ExamplesSaver, readExamples } from "@/sync/dictionary/ExamplesSaver";
import { inTransaction } from "@/sync/inTransaction";
import { DownloadedContentPathResolver } from "./DownloadedContentPathResolver";

const { DOWNLOADED } = ALIAS;

/** An item that the learner has downloaded. */
export interface DownloadedType {
  id: number;
  type: string;
  object_id: number;
  status: number;
  date: number;
}

const FIELDS: Record<keyof DownloadedType, string> = {
  id: DOWNLOADED.ID,
  type: DOWNLOADED.TYPE,
  object_id: DOWNLOADED.OBJECT_ID,
  status: DOWNLOADED.STATUS,
  date: DOWNLOADED.DATE,
};

export class DownloadedSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLAllDownloaded extends SQL<DownloadedType> {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.DOWNLOADED, ALIAS.DOWNLOADED.TABLE);
    return new DownloadedSqlFieldWrapper().addFields(query);
  }
}

/** Reads the data in the downloaded archive of an item. */
export const readDownloadedData = read.record(
  { examples: readExamples },
  { captions: read.list(readFullCaption) },
);
export type DownloadedData = Infer<typeof readDownloadedData>;

/** Types of videos and audio in the table. Older versions stored both as "content". */
const MEDIA_KINDS = ["content", "audio", "video"];

const COLUMNS = ["downloadedstatus", "obj_id", "user", "datedownload", "type"];

/** Keeps track of the items that the learner has downloaded. */
export class DownloadedManager {
  /** Saves the data of an item and marks it as downloaded, in one transaction. */
  async saveData(tag: string, { captions = [], examples }: DownloadedData): Promise<void> {
    await inTransaction(async ({ inserter, remover }) => {
      const wordSaver = new WordSaver(inserter, remover);
      const captionSaver = new CaptionSaver(new CaptionsFetcher(), inserter, remover);
      await captionSaver.saveFromServer(captions, wordSaver);
      await new ExamplesSaver().saveFromServer(examples, inserter, wordSaver);
      const [kind, id] = EntityInformer.typeStringAndIdByTag(tag);
      const row = [1, id, User.getCurrent().id, new DateManager().currentTimestamp(), kind];
      await inserter.insertFields(TABLES.DOWNLOADED, COLUMNS, [row]);
      if (MEDIA_KINDS.includes(kind)) {
        await inserter.insertFields(TABLES.CONTENT, ["pk", "arecaptdownl"], [[id, 1]]);
      }
    });
  }

  /** Deletes the recording, but not the captions and examples, which the player also uses. */
  async delete(tag: string, userId: number): Promise<void> {
    const [type, id = 0] = EntityInformer.typeIdByTag(tag);
    const isMedia = type === EntityType.VIDEO || type === EntityType.AUDIO;
    const kinds = isMedia ? MEDIA_KINDS : ["flashcard"];
    await inTransaction(({ remover }) =>
      remover.removeWithMap(
        TABLES.DOWNLOADED,
        { user: "user", id: "obj_id", kind: "type" },
        kinds.map((kind) => ({ user: userId, id, kind })),
      ),
    );
    const recording = isMedia && (await new DownloadedContentPathResolver().getItemPath(id));
    if (recording) await new FileSystem().delete(recording);
    MyContentSectionsStore.getState().touch("downloaded");
    DownloadStateStore.getState().setData({ [tag]: { downloaded: false } });
  }

  fetchAll(): Promise<DownloadedType[]> {
    return CurrentDatabase.getList(new SQLAllDownloaded().toSqlString());
  }

  /**
   * Finds out which items are downloaded. Audio whose recording the system has deleted no longer
   * counts.
   */
  async refreshStore(): Promise<void> {
    const paths = new DownloadedContentPathResolver();
    const downloads: Record<string, { downloaded: true }> = {};
    for (const { type, object_id } of await this.fetchAll()) {
      // "content" can be a video or audio item. The item gets the tag for videos in any case, and
      // the one for audio only if its recording exists.
      for (const kind of type === "content" ? ["video", "audio"] : [type]) {
        const isHere = kind !== "audio" || (await paths.getItemPath(object_id));
        if (isHere) downloads[`${kind}-${object_id}`] = { downloaded: true };
      }
    }
    DownloadStateStore.getState().setData(downloads);
  }
}
