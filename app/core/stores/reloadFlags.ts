import { createStore } from "zustand/vanilla";

interface ReloadFlags<Name extends string> {
  /** A list reloads when its flag changes, whatever it changes to. */
  sections: Record<Name, boolean>;
  touch(name: Name): void;
}

const createReloadFlags = <Name extends string>(sections: Record<Name, boolean>) =>
  createStore<ReloadFlags<Name>>()((set) => ({
    sections,
    touch: (name) =>
      set((state) => ({ sections: { ...state.sections, [name]: !state.sections[name] } })),
  }));

export const ListSectionsStore = createReloadFlags({ courses: false, explore: false });

export const MyContentSectionsStore = createReloadFlags({
  recent: false,
  favorites: false,
  flashcards: false,
  playlists: false,
  downloaded: false,
});
