/*
 * Builds the two `AddToLists` objects that `AddToController` works on, one tied to a playlist tag
 * and one to a definition ID. Each function creates a single manager and returns closures over it,
 * so the controller passes nothing but list IDs and names.
 */
import { _ } from "@/i18n/_";
import {
  DUMMY_ALREADY_KNOWN_ID,
  DUMMY_VOCAB_ID,
  FlashcardManager,
} from "../flashcards/FlashcardManager";
import { FAVORITES_ID, PlaylistManager } from "../playlists/PlaylistManager";
import type { AddToLists } from "./AddToController";

/** The lists to which a video, audio item or flashcard set can be added. */
export function playlistsFor(tag: string): AddToLists {
  const manager = new PlaylistManager();
  return {
    newTitle: _("New Playlist"),
    newDescription: _("Enter a name for this playlist."),
    special: [{ id: FAVORITES_ID, title: _("Favorites") }],
    loadItems: () => manager.fetchAllPlaylists(),
    loadBelongs: () => manager.fetchPlaylistsIDsWithEntity(tag),
    // The inner `await` runs first, because the tag needs the ID of the new playlist. If creating
    // it fails, nothing is added.
    addGroup: async (name) => manager.addEntityToPlaylist(await manager.addNewPlaylist(name), tag),
    addItem: (id) => manager.addEntityToPlaylist(id, tag),
    removeItem: (id) => manager.deletePlaylistItem(id, tag),
    syncWithServer: () => manager.syncPlaylistsWithServer(),
  };
}

/** The lists to which a word can be added. */
export function wordListsFor(definitionId: number): AddToLists {
  const manager = new FlashcardManager();
  return {
    newTitle: _("New Flashcard Set"),
    newDescription: _("Enter a name for this flashcard set."),
    special: [
      { id: DUMMY_VOCAB_ID, title: _("My Vocab") },
      { id: DUMMY_ALREADY_KNOWN_ID, title: _("Already Known") },
    ],
    loadItems: () => manager.fetchAllUserFlashcards(),
    loadBelongs: () => manager.fetchListsWithDefinition(definitionId),
    // Unlike for playlists, one call is enough: the manager creates the set and files the word in
    // the same transaction.
    addGroup: (name) => manager.addNewFlashcard(name, [definitionId]),
    addItem: (id) => manager.addDefinitionToFlashcard(id, definitionId),
    removeItem: (id) => manager.deleteDefinition(id, definitionId),
    syncWithServer: () => manager.syncFlashcardsWithServer(),
  };
}
