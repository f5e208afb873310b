/** The smallest window width of each size class, narrowest first. */
export const breakpoints = {
  S_0: 0,
  M_390: 390,
  L_744: 744,
  XL_810: 810,
  XXL_1024: 1024,
} as const;

export type BreakpointName = keyof typeof breakpoints;

/**
 * Values for some size classes. A class without a value uses that of the next smaller class. `XS`
 * isn't a size class: it is the smallest value for content that doesn't fit on the screen otherwise.
 */
export type ByBreakpoint<Value> = { readonly [Name in BreakpointName | "XS"]?: Value };

const names = Object.keys(breakpoints) as BreakpointName[];

export const breakpointOf = (width: number): BreakpointName =>
  names.findLast((name) => breakpoints[name] <= width) ?? "S_0";

export const isByBreakpoint = (value: unknown): value is ByBreakpoint<unknown> => {
  if (typeof value !== "object" || value === null) return false;
  const keys = Object.keys(value);
  return keys.length > 0 && keys.every((key) => key === "XS" || key in breakpoints);
};

/**
 * Returns the value for a size class, or undefined if only larger classes have one. The higher
 * `shrinkage`, the closer it is to `XS`, or to `S_0` if there is no `XS`: 0 changes nothing, and 1 is
 * as small as possible.
 */
export const valueAt = <Value>(
  values: ByBreakpoint<Value>,
  breakpoint: BreakpointName,
  shrinkage: number,
): Value | undefined => {
  const nearest = names.slice(0, names.indexOf(breakpoint) + 1).findLast((name) => name in values);
  const usual = nearest && values[nearest];
  const least = "XS" in values ? values.XS : values.S_0;
  if (shrinkage === 0 || least === undefined) return usual;
  if (typeof usual === "number" && typeof least === "number")
    return Math.round(usual + (least - usual) * shrinkage) as Value;
  return shrinkage === 1 ? least : usual;
};
