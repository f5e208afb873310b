import { createStore } from "zustand/vanilla";

export interface ReloadFlags<Name extends string> {
  /** A list reloads when its flag changes, whatever it changes to. */
  sections: Record<Name, boolean>;
  touch(name: Name): void;
}

export const createReloadFlags = <Name extends string>(sections: Record<Name, boolean>) =>
  createStore<ReloadFlags<Name>>()((set) => ({
    sections,
    touch: (name) =>
      set((state) => ({ sections: { ...state.sections, [name]: !state.sections[name] } })),
  }));
