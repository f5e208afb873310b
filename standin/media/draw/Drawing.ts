export interface Drawing {
  /** The size in pixels, which are also the units of `shapes`. */
  width: number;
  height: number;
  shapes: string;
}

export const svgOf = ({ width, height, shapes }: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice">${shapes}</svg>`;
