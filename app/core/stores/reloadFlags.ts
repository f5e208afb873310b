import { createStore } from "zustand/vanilla";

interface ReloadFlags<Name extends string> {
  /**
   * A list reloads when its number has changed. With booleans, a list that is covered by another
   * page would miss two changes in a row.
   */
  sections: Record<Name, number>;
  touch(name: Name): void;
}

const createReloadFlags = <Name extends string>(sections: Record<Name, number>) =>
  createStore<ReloadFlags<Name>>()((set) => ({
    sections,
    touch: (name) =>
      set((state) => ({ sections: { ...state.sections, [name]: state.sections[name] + 1 } })),
  }));

export const ListSectionsStore = createReloadFlags({ courses: 0, explore: 0 });

export const MyContentSectionsStore = createReloadFlags({
  recent: 0,
  favorites: 0,
  flashcards: 0,
  playlists: 0,
  downloaded: 0,
});

/** For pages that show which items the learner has watched. */
export const WatchingStore = createReloadFlags({ watched: 0 });
