/*
 * Builds one background in two colour sets with identical shapes. The base box fills the drawing
 * and comes first, so the curves and dots paint over it.
 */
import { box, disc, type Picture, shape } from "../shapes";

/** Only simple shapes, because the page stretches this picture to the size of the window. */
const ground = (base: string, far: string, near: string): Picture => ({
  width: 1080,
  box: [0, 0, 360, 720],
  drawing: [
    box(0, 0, 360, 720, 0, base),
    shape("M0 0H360V96C300 176 226 112 150 150C92 178 46 246 0 226Z", far),
    shape("M0 0H214C196 70 122 62 80 100C50 128 32 152 0 148Z", near),
    shape("M0 720H360V560C312 530 268 566 214 598C148 638 64 590 0 648Z", far),
    shape("M118 720H360V634C318 618 292 650 246 664C196 680 150 682 118 720Z", near),
    disc(318, 206, 13, near),
    disc(38, 556, 9, near),
  ].join(""),
});

/**
 * The colours go in as base, far and near, and `near` differs most from the base in both sets.
 */
export const WELCOME: Record<string, Picture> = {
  "welcome/light/main.png": ground("#ffffff", "#f3f8ff", "#e4eefd"),
  "welcome/dark/main.png": ground("#161616", "#1a1f28", "#1f2a3d"),
};
