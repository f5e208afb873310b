/*
 * Keeps the signed-in user's data in memory, with a guest record in its place while nobody is
 * signed in. Readers get a complete record at any time, because the store starts from the guest
 * record and a reset puts it back.
 */
import { createStore } from "zustand/vanilla";

interface CurrentUserData {
  /** -1 if nobody is signed in. */
  id: number;
  email: string;
  name: string;
  level: number;
  roleCode: string;
}

interface CurrentUserState extends CurrentUserData {
  setData(id: number, email: string, name: string, level: number, roleCode: string): void;
  setEmail(email: string): void;
  setName(name: string): void;
  setLevel(level: number): void;
  reset(): void;
}

const NOBODY: CurrentUserData = {
  id: -1,
  email: "guest",
  name: "guest",
  level: 1,
  roleCode: "guest",
};

export const CurrentUserStore = createStore<CurrentUserState>()((set) => ({
  ...NOBODY,
  setData: (id, email, name, level, roleCode) => set({ id, email, name, level, roleCode }),
  setEmail: (email) => set({ email }),
  setName: (name) => set({ name }),
  setLevel: (level) => set({ level }),
  // Zustand merges this into the state, so the setters are still there after a reset.
  reset: () => set(NOBODY),
}));
