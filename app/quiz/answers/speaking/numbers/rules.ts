export type Rule = readonly [written: RegExp, here: string];

/** Applies the rules one after the other. */
export const applyRules = (rules: readonly Rule[], text: string): string =>
  rules.reduce((result, [written, here]) => result.replace(written, here), text);
