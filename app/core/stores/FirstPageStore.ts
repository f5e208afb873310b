import { createStore } from "zustand/vanilla";

/** What the first page doesn't need waits for it: see `afterFirstPage`. */
export const FirstPageStore = createStore(() => ({ isDrawn: false }));
