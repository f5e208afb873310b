import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { DownloadedManager } from "@/content/downloads/DownloadedManager";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { LogTag } from "@/core/shared/LogTag";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import {
  DUMMY_ALREADY_KNOWN_ID,
  DUMMY_VOCAB_ID,
  FlashcardManager,
} from "../flashcards/FlashcardManager";
import { PlaylistManager } from "../playlists/PlaylistManager";
import { RecentlyUsedManager } from "../recentlyUsed/RecentlyUsedManager";
import type { MyContentSection } from "./MyContentController";

/** Removes items and words from the learner's lists. */
export class DeleteManager {
  private readonly words = new FlashcardManager();

  /**
   * Removes an item from a section of My Content. In the sections of own flashcard sets and
   * playlists, this deletes the item.
   */
  async deleteEntityFromList(type: MyContentSection, tag: string): Promise<void> {
    const [, id = 0] = EntityInformer.typeIdByTag(tag);
    const deletions: Record<MyContentSection, () => Promise<void>> = {
      [ExploreSectionDataType.RECENT]: () => new RecentlyUsedManager().delete(tag),
      [ExploreSectionDataType.FAVORITES]: () => new PlaylistManager().deleteFavoriteItem(tag),
      [ExploreSectionDataType.MY_FLASHCARDS]: () => this.deleteSet(tag, id),
      [ExploreSectionDataType.MY_PLAYLISTS]: () => new PlaylistManager().deletePlaylist(id),
      [ExploreSectionDataType.DOWNLOADED]: () =>
        new DownloadedManager().delete(tag, User.getCurrent().id),
    };
    await deletions[type]();
  }

  async deleteDefinitionFromEntity(entity: Entity, definitionId: number): Promise<void> {
    const { words } = this;
    if (entity.type === EntityType.VOCAB)
      await words.deleteDefinition(DUMMY_VOCAB_ID, definitionId);
    else if (entity.type === EntityType.ALREADY_KNOWN)
      await words.deleteDefinition(DUMMY_ALREADY_KNOWN_ID, definitionId);
    // A word that the learner removes from the reviews is marked as known.
    else if (entity.type === EntityType.RFR)
      await words.addDefinitionToFlashcard(DUMMY_ALREADY_KNOWN_ID, definitionId);
    else if (entity.type === EntityType.FLASHCARD && !entity.getIsOfficial())
      await words.deleteDefinition(entity.getId(), definitionId);
    else new ErrorManager(`Unsupported deletion entity type: ${entity.getTag()}`).log();
    inBackground(words.syncFlashcardsWithServer(), [LogTag.SYNC]);
  }

  /** Deletes a set. Removes it from all playlists first, because they would still count it. */
  private async deleteSet(tag: string, id: number): Promise<void> {
    const playlists = new PlaylistManager();
    for (const playlist of await playlists.fetchPlaylistsIDsWithEntity(tag))
      await playlists.deletePlaylistItem(playlist, tag);
    await this.words.deleteOwnFlashcard(id);
  }
}
