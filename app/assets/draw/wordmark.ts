const o = (centre: number) => {
  const [left, right] = [centre - 19, centre + 19];
  return `M${right} -19A19 19 0 1 0 ${left} -19A19 19 0 1 0 ${right} -19`;
};

/**
 * The app's name as an SVG path, so that no font is needed. Drawn with a line width of 9.5, 58
 * high, with the baseline at y = 0.
 */
export const NAME = [
  "M58 -29A29 29 0 1 0 0 -29A29 29 0 1 0 58 -29M40 -13L57 5",
  o(95),
  "M131 -58V0",
  "M148 -38L164 0L180 -38",
  "M196 -19H234A19 19 0 1 0 228.5 -5.6",
  "M252 0V-38M252 -21Q253 -38 270 -38",
  `${o(300)}M319 -38V0`,
].join("");

export const NAME_WIDTH = 319;
