import { createStore } from "zustand/vanilla";

/** Whether the first page has been drawn. Other work waits for it: see `afterFirstPage`. */
export const FirstPageStore = createStore(() => ({ isDrawn: false }));
