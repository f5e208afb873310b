/**
 * Parameters by name. In URLs and signatures, all values are converted to text, but a request body
 * keeps lists and objects. Undefined values aren't sent.
 */
export type ApiParams = Record<string, unknown>;

export const givenParams = (params: ApiParams): [name: string, value: unknown][] =>
  Object.entries(params).filter(([, value]) => value !== undefined);
