/*
 * Composes flags as SVG markup on a grid of 90 by 60 units. Striped flags come straight from
 * `columns` or `rows`, the others from functions of their own, and `flag` wraps the markup into a
 * picture. Later markup covers earlier markup, so the order of the parts matters. The strings are
 * all built once, when the module loads.
 */
import { box, disc, line, type Picture, shape } from "../shapes";

/**
 * Creates a flag. All flags are 3:2, so that they line up in lists. With `isWhiteAtEdge`, the flag
 * gets a thin border, because white edges would be invisible on a white page.
 */
const flag = (drawing: string, isWhiteAtEdge = false): Picture => ({
  width: 270,
  box: [0, 0, 90, 60],
  drawing:
    drawing +
    (isWhiteAtEdge
      ? box(0, 0, 90, 60, 0, "none", 'stroke="#0f2440" stroke-opacity=".2" stroke-width="4"')
      : ""),
});

/**
 * Columns start at 0, 30 and 60. The extra 0.1 of width lets each one reach under the next, so
 * that no thin gap shows at the seam. `rows` does the same downwards.
 */
const columns = (...colors: [string, string, string]) =>
  colors.map((color, i) => box(30 * i, 0, 30.1, 60, 0, color)).join("");

const rows = (...colors: [string, string, string]) =>
  colors.map((color, i) => box(0, 20 * i, 90, 20.1, 0, color)).join("");

/** A five-pointed star with sharp points, rotated by `turn` (0 points up). */
const pentagram = (x: number, y: number, r: number, turn: number) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2 + turn;
    // Even points are the tips, odd ones the notches between them. With notches at 0.382 of the
    // radius, the edges of opposite tips lie on straight lines. The quarter turn subtracted above
    // puts the first tip at the top, since y grows downwards.
    const radius = i % 2 === 0 ? r : r * 0.382;
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`;
  });
  return shape(`M${points.join("L")}Z`, "#ffde00");
};

const china = () => {
  // Centers of the small stars. `atan2` measures from the right, but a star without a turn points
  // up, hence the added quarter turn: for [30, 6], `atan2(9, -15)` is about 149 degrees, which
  // makes a turn of 239.
  const small = [
    [30, 6],
    [36, 12],
    [36, 21],
    [30, 27],
  ] as const;
  // Each small star points to the center of the large one.
  const stars = small.map(([x, y]) => pentagram(x, y, 3, Math.atan2(15 - y, 15 - x) + Math.PI / 2));
  return box(0, 0, 90, 60, 0, "#de2910") + pentagram(15, 15, 9, 0) + stars.join("");
};

/**
 * The red diagonals are clipped to four triangles that lie on one side of each arm. Of the 8 units
 * of red, 4 remain, so the white below, 12 wide, shows 2 units on one side and 6 on the other. The
 * upright cross comes last and covers the middle.
 */
const britain = () => {
  const diagonals = "M0 0L90 60M90 0L0 60";
  const cross = "M45 0V60M0 30H90";
  const flat = 'stroke-linecap="butt"';
  return `<clipPath id="gb"><path d="M45 30H90V60ZM45 30V60H0ZM45 30H0V0ZM45 30V0H90Z"/></clipPath>
    ${box(0, 0, 90, 60, 0, "#012169")}
    <path d="${diagonals}" stroke="#fff" stroke-width="12"/>
    <path d="${diagonals}" stroke="#c8102e" stroke-width="8" clip-path="url(#gb)"/>
    <path d="${cross}" stroke="#fff" stroke-width="20" ${flat}/>
    <path d="${cross}" stroke="#c8102e" stroke-width="12" ${flat}/>`;
};

/**
 * Each rotated group lays its vertical axis along a diagonal of the flag, with bars at -22 and 22.
 * `broken` is a white line that cuts gaps into black bars: "M0 17V27" cuts all three at 22, which
 * lie at 18, 22 and 26. Its coordinates belong to the group and not to `y`, so they must change
 * whenever the bars move.
 */
const korea = () => {
  const bars = (broken: string) => (y: number) =>
    `<path d="M-6 ${y - 4}H6M-6 ${y}H6M-6 ${y + 4}H6" stroke="#000" stroke-width="2"/>
     <path d="${broken}" stroke="#fff" stroke-width="1"/>`;
  const pair = (broken: string) => bars("")(-22) + bars(broken)(22);
  return `${box(0, 0, 90, 60, 0, "#fff")}
    <g transform="translate(45 30) scale(1.25)">
      <g transform="rotate(-56.31)">${pair("M0 17V27")}
        <circle r="12" fill="#cd2e3a"/>
        <path d="M0 -12A6 6 0 0 0 0 0A6 6 0 0 1 0 12A12 12 0 0 1 0 -12Z" fill="#0047a0"/>
      </g>
      <g transform="rotate(-123.69)">${pair("M0 -23.5V-20.5M0 17V20.5M0 23.5V27")}</g>
    </g>`;
};

const spain = () => {
  const pillar = (x: number) =>
    box(x - 1.2, 25, 2.4, 12, 0, "#e8e8e8") +
    box(x - 2, 23.6, 4, 2, 0.6, "#c98a00") +
    box(x - 2, 36.4, 4, 2, 0.6, "#c98a00");
  // `rows` gives three stripes of 20. The yellow box from 15 to 45 then covers 5 units of each red
  // one, which leaves 15, 30 and 15.
  return `${rows("#aa151b", "#f1bf00", "#aa151b")}${box(0, 15, 90, 30, 0, "#f1bf00")}
    ${pillar(21.6)}${pillar(38.4)}
    <clipPath id="es"><path d="M24.5 24H35.5V34A5.5 5.5 0 0 1 24.5 34Z"/></clipPath>
    <g clip-path="url(#es)">
      ${box(24, 23, 6, 8, 0, "#aa151b")}${box(30, 23, 6, 8, 0, "#f4f4f4")}
      ${box(24, 31, 6, 9, 0, "#f1bf00")}${box(30, 31, 6, 9, 0, "#aa151b")}
      <path d="M25.7 31V40M27.3 31V40M28.9 31V40" stroke="#aa151b" stroke-width=".8"/>
      ${box(26, 25.5, 2.6, 3.4, 0.3, "#f1bf00")}${disc(33, 27.3, 1.5, "#a0459a")}
      ${disc(33, 34.5, 1.4, "#f1bf00")}
    </g>
    <path d="M24.5 24H35.5V34A5.5 5.5 0 0 1 24.5 34Z" fill="none" stroke="#8a1015" stroke-width=".5"/>
    ${shape("M25 22.8L24.4 19.5L27.3 20.6L30 18L32.7 20.6L35.6 19.5L35 22.8Z", "#aa151b")}
    ${line("M25 23H35", "#c98a00", 1)}`;
};

/**
 * The white band starts and ends on the rim of the blue disc, about 14 units from its center, so
 * moving or resizing the disc means changing the path too.
 */
const brazil = () =>
  `${box(0, 0, 90, 60, 0, "#009739")}${shape("M45 5L82 30L45 55L8 30Z", "#fedd00")}
    ${disc(45, 30, 14, "#012169")}
    <path d="M31.6 26A30 30 0 0 1 58 35.5" fill="none" stroke="#fff" stroke-width="2.6"/>
    ${disc(40, 34, 0.9, "#fff")}${disc(46, 37, 0.9, "#fff")}${disc(51, 39.5, 0.7, "#fff")}
    ${disc(36.5, 37.5, 0.7, "#fff")}${disc(50, 24, 0.7, "#fff")}`;

export const FLAGS: Record<string, Picture> = {
  "flags/zh.png": flag(china()),
  "flags/es.png": flag(spain()),
  "flags/en.png": flag(britain()),
  "flags/fr.png": flag(columns("#002654", "#fff", "#ce1126"), true),
  "flags/de.png": flag(rows("#000", "#dd0000", "#ffce00")),
  "flags/ja.png": flag(box(0, 0, 90, 60, 0, "#fff") + disc(45, 30, 18, "#bc002d"), true),
  "flags/ko.png": flag(korea(), true),
  "flags/pt.png": flag(brazil()),
  "flags/it.png": flag(columns("#008c45", "#fff", "#cd212a"), true),
  "flags/ru.png": flag(rows("#fff", "#0039a6", "#d52b1e"), true),
};
