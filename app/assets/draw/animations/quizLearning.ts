/*
 * Draws a reading scene as separate PNG pictures and assembles them into a Lottie document. Each
 * sprite is rendered through the given draw function, embedded as an image and placed by a layer
 * whose transform comes from the sprite's pivot, sway or travel. These layers form one
 * composition, which a single outer layer enlarges and centers. Rendering is asynchronous, so the
 * document is only available as a promise.
 */
import { PALETTE } from "../palette";
import { box, disc, group, hero, line, oval, type Picture, shape } from "../shapes";
import type { Draw } from "../studio";
import { drift, type Moving, move, property } from "./document";

const { deepBlue, night, sky, mist, white, sun, orange, coral, green } = PALETTE;
/**
 * Size of each picture and of the inner composition, and the length in frames. One swing in
 * swaying takes 60 frames, so two of them fill the 120 and the loop closes at 0 degrees.
 */
const [WIDTH, HEIGHT, FRAMES] = [301, 300, 120];
const leafGreen = "#3a9a2c";
const rule = "#c3d6f2";

interface Sprite {
  name: string;
  drawing: string;
  /** The point around which the sprite rotates. Also its position, unless it travels. */
  pivot?: [number, number];
  /**
   * Largest angle in degrees. If it is set, even to 0, it replaces the turn of travel.
   */
  sway?: number;
  /**
   * Movement across the drawing. The third number of a position is the depth, and tilt rotates
   * around the x axis.
   */
  travel?: { at: Moving; turn: Moving; tilt: Moving; opacity: Moving };
}

/**
 * The base is at the origin and the tip points up, so turn fans leaves out from a common point.
 */
const leaf = (turn: number, length: number, color: string) =>
  group(
    `rotate(${turn})`,
    shape(
      `M0 0C-15 ${-length * 0.35} -11 ${-length * 0.8} 0 ${-length}C11 ${-length * 0.8} 15 ${-length * 0.35} 0 0Z`,
      color,
    ),
  );

/**
 * The pot follows the leaves to cover the point where they meet. For the left plant its foot is at
 * about 228 + 26 * 0.95 = 252.7, close to the pivot at y 250, so the plant rocks on its foot.
 */
const plant = (x: number, y: number, size: number) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    leaf(-42, 52, leafGreen),
    leaf(42, 52, leafGreen),
    leaf(-20, 66, green),
    leaf(20, 66, green),
    leaf(0, 76, leafGreen),
    shape(
      "M-19 -6H19L14 26H-14Z",
      orange,
      `stroke="${orange}" stroke-width="6" stroke-linejoin="round"`,
    ),
  );

/**
 * The box runs from x -28 to 31, the outer edges of the two outer discs, and gives the cloud a
 * flat base.
 */
const cloud = (x: number, y: number, size: number) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    disc(-16, 0, 12, white) +
      disc(2, -8, 17, white) +
      disc(20, 0, 11, white) +
      box(-28, -2, 59, 14, 7, white),
  );

/**
 * Centered near the origin with its nose to the right, so a turn of 0 means level flight.
 */
const plane =
  shape(
    "M-30 -20L34 0L-30 20L-18 0Z",
    white,
    `stroke="${white}" stroke-width="5" stroke-linejoin="round"`,
  ) +
  shape("M-18 0L34 0L-30 20Z", sky, `stroke="${sky}" stroke-width="5" stroke-linejoin="round"`) +
  line("M-18 0H32", deepBlue, 2.5);

/** From back to front. */
const SPRITES: Sprite[] = [
  {
    name: "Background",
    drawing: disc(150, 150, 132, mist) + cloud(82, 82, 0.9) + cloud(226, 116, 0.7),
    pivot: [150, 280],
    sway: 2.5,
  },
  { name: "Left plant", drawing: plant(46, 228, 0.95), pivot: [46, 250], sway: -5 },
  { name: "Right plant", drawing: plant(262, 232, 0.8), pivot: [262, 250], sway: 5 },
  {
    name: "Lamp",
    drawing:
      line("M226 250V176L198 140", night, 6) +
      shape("M184 150L210 122L222 152A26 26 0 0 1 194 172Z", sun) +
      box(210, 246, 32, 8, 4, night),
  },
  { name: "Qo", drawing: hero({ x: 138, y: 186, r: 58, look: [-0.3, 0.8] }) },
  {
    name: "Desk",
    drawing: box(14, 250, 273, 13, 6.5, deepBlue) + line("M48 264V292M253 264V292", deepBlue, 9),
  },
  {
    name: "Book",
    drawing:
      shape("M138 222Q106 208 76 216V252H200V216Q170 208 138 222Z", coral) +
      shape(
        "M138 218Q108 203 82 210V245Q110 238 138 250Q166 238 194 245V210Q168 203 138 218Z",
        white,
      ) +
      line(
        "M94 219Q110 216 126 222M94 230Q110 227 126 233M150 222Q166 216 182 219M150 233Q166 227 182 230",
        rule,
        4,
      ),
  },
  {
    name: "Cup",
    drawing:
      line("M240 234A7 7 0 0 1 240 245", coral, 4) +
      box(220, 227, 20, 24, 4, coral) +
      oval(230, 228, 8, 2, night),
  },
  {
    name: "Paper plane",
    drawing: group("translate(150 150) scale(.8)", plane),
    pivot: [150, 150],
    travel: {
      at: drift(
        [0, [30, 118, 0]],
        [30, [82, 58, -60]],
        [56, [150, 74, 0]],
        [84, [212, 42, 60]],
        [120, [270, 66, 0]],
      ),
      turn: move([0, -38], [30, -12], [56, 10], [84, -18], [120, 22]),
      tilt: move([0, 0], [30, 34], [56, -20], [84, 30], [120, 0]),
      // Fade in and out, because the edge of the drawing would cut the plane off.
      opacity: move([0, 0], [16, 100], [104, 100], [120, 0]),
    },
  },
];

/** Rotates back and forth in a loop. Players that don't support expressions only show one swing. */
const swaying = (degrees: number) => ({
  ...property(move([0, 0], [30, degrees], [60, 0])),
  x: "var $bm_rt;\n$bm_rt = loopOut('pingpong', 0);",
});

const flat = (x: number, y: number) => property([x, y, 0]);

/**
 * Without travel, position and anchor are the same point, which leaves the picture where it was
 * drawn and only sets the center of rotation. With travel, the anchor follows the path: the plane,
 * drawn at [150, 150], starts at [30, 118], so its picture is shifted by -120 and -32.
 */
const place = ({ pivot: [x, y] = [0, 0], sway, travel }: Sprite) => ({
  o: property(travel?.opacity ?? 100),
  rx: property(travel?.tilt ?? 0),
  ry: property(0),
  rz: sway === undefined ? property(travel?.turn ?? 0) : swaying(sway),
  or: flat(0, 0),
  p: travel ? property(travel.at) : flat(x, y),
  a: flat(x, y),
  s: property([100, 100, 100]),
});

const timing = { sr: 1, ao: 0, ip: 0, op: FRAMES, st: 0, bm: 0 };

/**
 * Sprites share one canvas size, so the coordinates in a drawing are also those of the composition
 * and no layer needs an offset of its own.
 */
const picture = (drawing: string): Picture => ({
  width: WIDTH,
  box: [0, 0, WIDTH, HEIGHT],
  drawing,
});

/**
 * Qo, the mascot, reads while a paper plane flies by. The document contains the pictures
 * themselves.
 */
export async function quizLearning(draw: Draw) {
  const images = [];
  // Pictures are drawn one after the other. The index becomes the image's id, which the layers
  // below refer to.
  for (const [index, { drawing }] of SPRITES.entries()) {
    const png = await draw(picture(drawing));
    images.push({
      id: `image_${index}`,
      w: WIDTH,
      h: HEIGHT,
      u: "",
      p: `data:image/png;base64,${png.toString("base64")}`,
      e: 1,
    });
  }
  // Lottie paints the first layer on top, whereas SPRITES runs from back to front, hence the
  // reversal. The refId is set before it and still matches the image. The numbers in ind count
  // down from 9, so they read 1 to 9 afterwards.
  const layers = SPRITES.map((sprite, index) => ({
    ddd: 1,
    ind: SPRITES.length - index,
    ty: 2,
    nm: sprite.name,
    cl: "png",
    refId: `image_${index}`,
    ks: place(sprite),
    ...timing,
  })).reverse();

  // The outer layer puts the center of the scene, [150.5, 150], at [250, 250]. At 160 percent the
  // scene measures 481.6 by 480 and leaves a narrow margin in the 500 by 500 drawing.
  return {
    v: "5.5.7",
    fr: 60,
    ip: 0,
    op: FRAMES,
    w: 500,
    h: 500,
    nm: "Learning",
    ddd: 1,
    assets: [...images, { id: "comp_0", layers }],
    layers: [
      {
        ddd: 1,
        ind: 1,
        ty: 0,
        nm: "Scene",
        refId: "comp_0",
        ks: {
          ...place({ name: "Scene", drawing: "" }),
          p: flat(250, 250),
          a: flat(WIDTH / 2, HEIGHT / 2),
          s: property([160, 160, 100]),
        },
        w: WIDTH,
        h: HEIGHT,
        ...timing,
      },
    ],
    markers: [],
  };
}
