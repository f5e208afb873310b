/*
 * Creates the store of reload flags for the courses and explore sections.
 */
import { createReloadFlags } from "./reloadFlags";

export const ListSectionsStore = createReloadFlags({ courses: false, explore: false });
