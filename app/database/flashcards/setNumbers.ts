const numbers = new Map<number, number>();

/**
 * Remembers the ID that the server has given to a set. `alias` is the ID that the set had on this
 * device.
 */
export const noteSetNumber = (alias: number, id: number) => numbers.set(alias, id);

/**
 * Returns the set's server ID, if it has one by now. Open pages may still use the ID that the set
 * had on this device.
 */
export const currentSetId = (id: number): number => numbers.get(id) ?? id;
