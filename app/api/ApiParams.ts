/**
 * Parameters by name. In an address and in a signature each value counts as text; a body keeps lists
 * and records. A parameter whose value is undefined isn't sent.
 */
export type ApiParams = Record<string, unknown>;

export const givenParams = (params: ApiParams): [name: string, value: unknown][] =>
  Object.entries(params).filter(([, value]) => value !== undefined);
