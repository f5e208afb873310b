const numbers = new Map<number, number>();

/** The server has numbered a set that was made on this device. */
export const noteSetNumber = (alias: number, id: number) => numbers.set(alias, id);

/** Pages that were open when a set got its number go on naming it as before. */
export const currentSetId = (id: number): number => numbers.get(id) ?? id;
