/** The smallest window width of each size class, narrowest first. */
export const breakpoints = {
  S_0: 0,
  M_390: 390,
  L_744: 744,
  XL_810: 810,
  XXL_1024: 1024,
} as const;

export type BreakpointName = keyof typeof breakpoints;

/** Values for some size classes. A class without a value uses that of the next smaller class. */
export type ByBreakpoint<Value> = { readonly [Name in BreakpointName]?: Value };

const names = Object.keys(breakpoints) as BreakpointName[];

export const breakpointOf = (width: number): BreakpointName =>
  names.findLast((name) => breakpoints[name] <= width) ?? "S_0";

export const isByBreakpoint = (value: unknown): value is ByBreakpoint<unknown> => {
  if (typeof value !== "object" || value === null) return false;
  const keys = Object.keys(value);
  return keys.length > 0 && keys.every((key) => key in breakpoints);
};

/** Returns undefined if only larger size classes have a value. */
export const valueAt = <Value>(
  values: ByBreakpoint<Value>,
  breakpoint: BreakpointName,
): Value | undefined => {
  const nearest = names.slice(0, names.indexOf(breakpoint) + 1).findLast((name) => name in values);
  return nearest && values[nearest];
};
