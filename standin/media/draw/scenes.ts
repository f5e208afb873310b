/*
 * Draws the places in which stories happen, as layers of SVG text that go behind and in front of
 * the people. Small builders such as wall, shelf and awning give parts of a place, and BACKDROPS
 * puts them together for each scene, with later parts covering earlier ones. placeOf then picks a
 * scene, joins its layers with the weather and returns the two halves, between which contentScene
 * puts the people. Coordinates are pixels of the 800 by 500 picture, with y growing downwards.
 */
import { box, disc, group, line, oval, shape } from "../../../app/assets/draw/shapes";
import type { Scene } from "../../content/types";
import { COLORS } from "./colors";
import { THINGS, type Thing } from "./things";

/**
 * Here sky and sun are colors; in a Backdrop the same names stand for drawn layers.
 */
const { blue, deepBlue, night, sky, mist, white, sun, orange, coral, green, purple } = COLORS;
const { leaf, wood, brown, crust, cream, paper, steel, rose, wine } = COLORS;

/** The size of all scenes. Lists crop the sides, so the important things are in the middle. */
export const WIDTH = 800;
/**
 * contentScene stands people on y 396, so about a fifth of the height is left in front of them.
 */
export const HEIGHT = 500;

/**
 * SVG applies the scale first and then the shift. So x and y are plain scene pixels whatever the
 * size, and they say where the thing's own 0 0 goes.
 */
export const prop = (thing: Thing, x: number, y: number, size = 1) =>
  group(`translate(${x} ${y}) scale(${size})`, THINGS[thing]);

/**
 * The layers are kept apart because placeOf inserts or drops something between them. Only back is
 * required.
 */
interface Backdrop {
  /**
   * Separate from back only in scenes that also have a sun, which must lie over the sky but behind
   * clouds and hills. The street and the market paint their sky as the first part of back.
   */
  sky?: string;
  /** Left out at night and when it rains. */
  sun?: string;
  /**
   * Must cover the whole picture, together with the sky if there is one, since nothing else is
   * painted beneath it.
   */
  back: string;
  /** Drawn in front of the people, such as a table or a counter. */
  front?: string;
}

/**
 * The height is where the wall meets the floor, and the floor takes the rest: 140 pixels by
 * default, 120 on the stage, which passes 380.
 */
const wall = (color: string, floor: string, height = 360) =>
  box(0, 0, WIDTH, height, 0, color) + box(0, height, WIDTH, HEIGHT - height, 0, floor);

/**
 * The side begins 14 below the top's upper edge and is painted first, so the board, 26 thick,
 * hides the seam. With y 400 it runs from 414 to 514, past the lower edge. 400 is just below the
 * line on which people stand, so the table seems to be before them.
 */
const table = (top: string, side: string, y = 400) =>
  box(60, y + 14, 680, HEIGHT - y, 0, side) + box(30, y, 740, 26, 13, top);

/**
 * The first color is for the far hills and the second for the near ones, which are painted over
 * them. Both shapes go down to 500, so they also serve as the ground.
 */
const hills = (...colors: [string, string]) =>
  shape("M0 300Q160 200 330 290T800 240V500H0Z", colors[0]) +
  shape("M0 370Q240 290 470 360T800 330V500H0Z", colors[1]);

/**
 * The length is that of the cord from the upper edge. In lamp(330, 70, coral), the shade goes from
 * 70 to 108 and widens from 32 to 76, with the light as an oval at its lower rim.
 */
const lamp = (x: number, length: number, color: string) =>
  line(`M${x} 0V${length}`, night, 4) +
  shape(`M${x - 16} ${length}H${x + 16}L${x + 38} ${length + 38}H${x - 38}Z`, color) +
  oval(x, length + 39, 20, 7, cream);

/**
 * Position and size are those of the glass; the white frame adds 10 on each side. pane(60, 84,
 * 190, 170, sky) thus covers 50 to 260 across and 74 to 264 down. The bars come last, over the
 * view. Anything seen through the window, such as the bedroom's moon, is added by the caller
 * afterwards and lies over the bars.
 */
const pane = (x: number, y: number, width: number, height: number, view: string) =>
  box(x - 10, y - 10, width + 20, height + 20, 8, white) +
  box(x, y, width, height, 4, view) +
  line(`M${x + width / 2} ${y}V${y + height}M${x} ${y + height / 2}H${x + width}`, white, 8);

/**
 * y is the upper edge of the board, and the things are centered 32 above it. Each gets an equal
 * part of the width and stands in its middle: three things on a width of 190 are about 32, 95 and
 * 158 from the left end. More things stand closer together but don't shrink.
 */
const shelf = (x: number, y: number, width: number, ...things: Thing[]) =>
  box(x, y, width, 10, 4, brown) +
  things
    .map((thing, i) => prop(thing, x + (width * (i + 0.5)) / things.length, y - 32, 0.68))
    .join("");

const house = (x: number, width: number, height: number, color: string, roof: string) => {
  // All houses stand on y 370, whatever their height. The street's pavement begins at 366 and is
  // painted later, so it covers their feet.
  const top = 370 - height;
  // Two columns by two rows, placed by shares of the house's size, while the windows themselves
  // are always 30 by 40. For house(20, 150, 200), the first is at x 20 + 42 - 15 = 47 and y 170 +
  // 32 = 202.
  const windows = [0.28, 0.72].flatMap((across) =>
    [0.16, 0.5].map((down) => box(x + width * across - 15, top + height * down, 30, 40, 4, mist)),
  );
  // The roof is 54 high and juts out 12 on either side, so neighbors in a row overlap at the eaves
  // and the later house is in front.
  return (
    box(x, top, width, height, 0, color) +
    shape(`M${x - 12} ${top}L${x + width / 2} ${top - 54}L${x + width + 12} ${top}Z`, roof) +
    windows.join("")
  );
};

const awning = (x: number, y: number, width: number, color: string) => {
  // There are always eight stripes, so a width of 200 makes them 25 wide.
  const stripe = width / 8;
  // Each stripe falls 46 straight down and ends in a half ellipse 14 deep, so the awning hangs 60
  // below y. Even stripes have the color and odd ones are white, which makes the last one white.
  return Array.from({ length: 8 }, (_, i) =>
    shape(
      `M${x + i * stripe} ${y}h${stripe}v46a${stripe / 2} 14 0 0 1 ${-stripe} 0Z`,
      i % 2 ? white : color,
    ),
  ).join("");
};

/**
 * Position and size are those of the canvas; the orange border adds 12 around it. The picture is
 * moved to the middle of the canvas but neither scaled nor cut to it. A larger canvas therefore
 * needs a scaled picture, as in the museum, where the mountain is doubled for 220 by 150.
 */
const frame = (x: number, y: number, width: number, height: number, ...picture: string[]) =>
  box(x - 12, y - 12, width + 24, height + 24, 5, orange) +
  box(x, y, width, height, 0, cream) +
  group(`translate(${x + width / 2} ${y + height / 2})`, ...picture);

const tree = (x: number, y: number, size: number) => prop("tree", x, y, size);
const cloud = (x: number, y: number, size: number) => prop("cloud", x, y, size);

/**
 * The key type demands an entry for each Scene, so a new scene doesn't pass the type check until
 * it is drawn here. The texts are built once, when the module loads, and are then shared by all
 * pictures. Within a text the order matters: in the bedroom, the moon and the stars must follow
 * the dark pane, or it would cover them. Scenes with a table or counter put it in front, to hide
 * the lower part of the floor and the people's shadows.
 */
const BACKDROPS: Record<Scene, Backdrop> = {
  cafe: {
    back:
      wall("#ffdfa6", crust) +
      pane(60, 84, 190, 170, sky) +
      shelf(550, 170, 190, "cup", "tea", "coffee") +
      shelf(550, 268, 190, "cake", "bottle", "cup") +
      lamp(330, 70, coral) +
      lamp(470, 50, coral),
    front: table(wood, brown),
  },
  kitchen: {
    back:
      wall("#c9efd9", "#e9d3b0") +
      box(40, 40, 210, 110, 8, green) +
      line("M145 50V140", leaf, 5) +
      box(300, 50, 200, 130, 4, white) +
      box(310, 60, 180, 110, 2, night) +
      prop("moon", 440, 100, 0.6) +
      group("translate(655 235) scale(2.7)", THINGS.fridge) +
      shelf(50, 262, 190, "plate", "plant", "salt"),
    front: table(white, steel),
  },
  "living-room": {
    back:
      wall("#e6d6f7", "#c9a5d8") +
      frame(90, 70, 130, 90, THINGS.mountain) +
      pane(560, 70, 160, 150, sky) +
      group("translate(400 300) scale(4.6 3.4)", THINGS.sofa) +
      group("translate(700 300) scale(1.9)", THINGS.plant) +
      group("translate(90 290) scale(2.2)", THINGS.light) +
      oval(400, 440, 330, 42, "#e9cff4"),
  },
  bedroom: {
    back:
      wall("#3e5f9e", "#8e6a5a") +
      pane(90, 60, 170, 170, night) +
      prop("moon", 130, 105, 0.6) +
      prop("star", 220, 120, 0.25) +
      prop("star", 205, 190, 0.2) +
      group("translate(560 290) scale(4.2 3)", THINGS.bed) +
      frame(560, 60, 110, 80, THINGS.heart) +
      oval(330, 440, 300, 40, "#a9867a"),
  },
  street: {
    back:
      box(0, 0, WIDTH, HEIGHT, 0, "#bfe0ff") +
      cloud(180, 60, 1.2) +
      cloud(600, 50, 0.9) +
      house(20, 150, 200, "#ffd38a", coral) +
      house(176, 140, 250, rose, wine) +
      house(322, 156, 180, cream, blue) +
      house(484, 140, 240, "#bfe8b4", leaf) +
      house(630, 150, 200, "#d9c7f5", purple) +
      box(0, 366, WIDTH, 50, 0, steel) +
      box(0, 410, WIDTH, 90, 0, "#56688a") +
      line("M20 458H780", white, 9, 'stroke-dasharray="50 46"'),
  },
  office: {
    back:
      wall("#d5e6f7", "#9fb4d0") +
      pane(70, 60, 290, 190, "#a9d2ff") +
      box(100, 160, 40, 86, 0, steel) +
      box(150, 130, 46, 116, 0, deepBlue) +
      box(226, 170, 44, 76, 0, steel) +
      box(284, 140, 44, 106, 0, blue) +
      shelf(520, 160, 220, "book", "plant", "clock") +
      box(540, 220, 180, 110, 8, white) +
      line("M560 300L600 268L640 284L700 240", coral, 8),
    front: table("#f4f7fc", steel),
  },
  school: {
    back:
      wall("#ffe7ad", crust) +
      box(130, 40, 540, 250, 10, brown) +
      box(146, 56, 508, 218, 4, "#2f7d5b") +
      group("translate(250 130) scale(.9)", line("M-40 20L0 -40L40 20ZM-16 0H16", white, 5)) +
      line("M470 100H600M470 130H570M470 160H610", white, 6, 'opacity=".8"') +
      disc(400, 110, 22, "none", `stroke="${white}" stroke-width="5"`) +
      prop("clock", 60, 90, 0.9) +
      prop("map", 736, 110, 1.05),
    front: table(orange, wood),
  },
  shop: {
    back:
      wall("#ffd2d0", "#f0b2a8") +
      shelf(40, 150, 230, "hat", "shoe", "bag") +
      shelf(40, 262, 230, "present", "shirt", "book") +
      line("M540 90H760", steel, 8) +
      prop("dress", 585, 150, 1.25) +
      prop("jacket", 660, 150, 1.2) +
      prop("shirt", 730, 146, 1.1) +
      awning(300, 0, 200, coral),
    front: table(white, rose),
  },
  market: {
    back:
      box(0, 0, WIDTH, HEIGHT, 0, "#bfe0ff") +
      cloud(400, 60, 1) +
      box(0, 350, WIDTH, 150, 0, "#e8cfa4") +
      box(40, 110, 10, 250, 0, brown) +
      box(320, 110, 10, 250, 0, brown) +
      awning(20, 80, 330, green) +
      box(470, 110, 10, 250, 0, brown) +
      box(750, 110, 10, 250, 0, brown) +
      awning(450, 80, 330, orange) +
      shelf(60, 250, 250, "apple", "lemon", "tomato", "banana") +
      shelf(490, 250, 250, "fish", "cheese", "bread", "orange"),
    front: table(wood, brown),
  },
  park: {
    sky: box(0, 0, WIDTH, HEIGHT, 0, "#c4e5ff"),
    sun: prop("sun", 660, 80, 1.1),
    back:
      cloud(230, 70, 1.1) +
      hills("#9adf7f", "#77cc5c") +
      tree(110, 240, 2.5) +
      tree(700, 250, 2.2) +
      group("translate(400 320) scale(3 1.6)", THINGS.bench) +
      prop("flower", 200, 410, 0.8) +
      prop("flower", 610, 420, 0.8),
  },
  beach: {
    sky: box(0, 0, WIDTH, 230, 0, "#aedcff"),
    sun: prop("sun", 150, 80, 1.2),
    back:
      cloud(560, 60, 1) +
      box(0, 210, WIDTH, 110, 0, blue) +
      line("M40 240H140M240 262H330M520 240H640M660 276H760", sky, 6) +
      prop("boat", 640, 190, 0.9) +
      shape("M0 316Q200 280 400 310T800 300V500H0Z", "#ffe2a0") +
      group("translate(120 300) scale(2.6)", THINGS.umbrella),
  },
  station: {
    back:
      wall("#dbe4f2", steel) +
      box(40, 90, 720, 200, 36, blue) +
      box(40, 224, 720, 26, 0, sun) +
      [90, 230, 460, 600].map((x) => box(x, 120, 110, 80, 12, mist)).join("") +
      box(368, 112, 64, 178, 6, deepBlue) +
      box(0, 0, WIDTH, 40, 0, deepBlue) +
      line("M400 36V60", night, 6) +
      prop("clock", 400, 84, 0.8) +
      line("M0 372H800", sun, 12, 'stroke-dasharray="40 22"'),
  },
  doctor: {
    back:
      wall("#d6f3f0", "#a8d8d3") +
      box(70, 60, 120, 170, 6, white) +
      line("M100 90H160", night, 16) +
      line("M106 126H154M110 156H150M114 182H146M118 204H142", night, 8) +
      box(560, 50, 180, 130, 12, white) +
      box(632, 70, 36, 90, 4, coral) +
      box(605, 97, 90, 36, 4, coral) +
      shelf(560, 280, 180, "medicine", "tooth", "heart"),
    front: table(white, "#8cc4be"),
  },
  restaurant: {
    back:
      wall("#a83f52", "#6f2738") +
      frame(80, 70, 130, 90, THINGS.fish) +
      frame(600, 70, 130, 90, THINGS.tomato) +
      lamp(300, 60, sun) +
      lamp(500, 60, sun) +
      shelf(60, 290, 180, "bottle", "wine", "bottle") +
      shelf(560, 290, 180, "wine", "bottle", "wine"),
    front:
      table(white, mist) +
      [120, 260, 400, 540, 680].map((x) => shape(`M${x - 70} 426h140l-70 40Z`, white)).join(""),
  },
  stage: {
    back:
      wall("#3a2d63", "#c07d4a", 380) +
      shape("M250 0L120 380H340Z", sun, 'opacity=".25"') +
      shape("M550 0L460 380H680Z", sun, 'opacity=".25"') +
      shape("M0 0H170Q150 220 60 380H0Z", coral) +
      shape("M800 0H630Q650 220 740 380H800Z", coral) +
      line(
        "M50 0Q50 200 20 370M110 0Q100 200 50 370M750 0Q750 200 780 370M690 0Q700 200 750 370",
        wine,
        7,
      ) +
      Array.from({ length: 8 }, (_, i) => shape(`M${i * 100} 0h100v40q-50 40 -100 0Z`, wine)).join(
        "",
      ) +
      line("M0 420H800M0 462H800", brown, 4),
  },
  countryside: {
    sky: box(0, 0, WIDTH, HEIGHT, 0, "#ffe1b8"),
    sun: disc(400, 210, 90, sun),
    back:
      cloud(160, 80, 1) +
      cloud(660, 100, 0.9) +
      hills("#b6d86a", "#8cc152") +
      group("translate(640 250) scale(1.9)", THINGS.house) +
      tree(120, 260, 2) +
      line("M20 380H780M20 412H780", wood, 8) +
      [60, 190, 320, 480, 610, 740].map((x) => line(`M${x} 360V436`, wood, 12)).join(""),
  },
  museum: {
    back:
      wall("#efe6d8", "#c8a988") +
      frame(70, 70, 140, 170, THINGS.flower) +
      frame(590, 70, 140, 170, THINGS.boat) +
      frame(290, 50, 220, 150, group("scale(2)", THINGS.mountain)) +
      box(0, 350, WIDTH, 12, 0, brown) +
      line("M40 390Q120 430 200 390M600 390Q680 430 760 390", coral, 8) +
      line("M40 380V470M200 380V470M600 380V470M760 380V470", sun, 9),
  },
  studio: {
    back:
      wall("#33406b", night) +
      [60, 180, 300, 420, 540, 660]
        .map(
          (x, i) =>
            box(x, 60, 90, 90, 10, i % 2 ? purple : deepBlue) +
            box(x, 166, 90, 90, 10, i % 2 ? deepBlue : purple),
        )
        .join("") +
      box(340, 18, 120, 34, 17, coral) +
      disc(400, 35, 8, white) +
      line("M360 35H380M420 35H440", paper, 6),
    front: table("#5e6fa8", "#28345c"),
  },
};

/** The layers behind and in front of the people. The weather is drawn over the back layer. */
export function placeOf(scene: Scene, weather = ""): { back: string; front: string } {
  // These names hide the colors sky and sun within this function. Layers that a scene doesn't have
  // become empty text, so front is always a string.
  const { sky = "", sun = "", back, front = "" } = BACKDROPS[scene];
  // The order is from far to near. Any weather text at all removes the sun, and being last it also
  // falls over clouds, hills and houses. The people and the front layer are added later by
  // contentScene, so the weather doesn't cover them.
  return { back: [sky, weather ? "" : sun, back, weather].join(""), front };
}
