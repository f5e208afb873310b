const numbers = new Map<number, number>();

/** Call it when the server has given an ID to a set that was created on this device. */
export const noteSetNumber = (alias: number, id: number) => numbers.set(alias, id);

/**
 * Returns the server ID for the ID that the set had on this device: open pages may still use that
 * one.
 */
export const currentSetId = (id: number): number => numbers.get(id) ?? id;
