import { createStore } from "zustand/vanilla";

interface ReloadFlags<Name extends string> {
  /**
   * A list reloads when its flag has changed. They count: after two changes behind a page that covers
   * the list, a switch would stand where it stood before.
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

/** For the pages that tell what the learner has watched. */
export const WatchingStore = createReloadFlags({ watched: 0 });
