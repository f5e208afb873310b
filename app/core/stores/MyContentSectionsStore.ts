/*
 * Creates the store of reload flags for the sections of the learner's own content.
 */
import { createReloadFlags } from "./reloadFlags";

export const MyContentSectionsStore = createReloadFlags({
  recent: false,
  favorites: false,
  flashcards: false,
  playlists: false,
  downloaded: false,
});
