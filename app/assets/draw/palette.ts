/** The colors that pictures and animations share. */
export const PALETTE = {
  blue: "#3994ff",
  deepBlue: "#2d5bb9",
  night: "#1d3a6b",
  sky: "#9ac3fa",
  mist: "#dceaff",
  white: "#ffffff",
  sun: "#ffc53d",
  orange: "#fe9a12",
  coral: "#f8686d",
  green: "#4fbf3a",
  purple: "#b65ddb",
  ink: "#22344d",
  gray: "#7a7a7a",
} as const;
