/*
 * Tells whether list editing is switched on, as one shared flag that can be set directly or
 * flipped.
 */
import { createStore } from "zustand/vanilla";

interface ListEditingState {
  isEditing: boolean;
  setIsEditing(isEditing: boolean): void;
  toggleEditing(): void;
}

export const ListEditingStore = createStore<ListEditingState>()((set) => ({
  isEditing: false,
  setIsEditing: (isEditing) => set({ isEditing }),
  toggleEditing: () => set((state) => ({ isEditing: !state.isEditing })),
}));
