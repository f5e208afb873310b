import { PALETTE } from "../palette";
import { at, BUBBLE, box, group, line, type Picture, play, shape } from "../shapes";
import { NAME, NAME_WIDTH } from "../wordmark";

/** The app's logo: a speech bubble in the shape of a Q, with a play button inside. */
const sign = (bubble: string, eye: string, button: string) =>
  `${shape(BUBBLE, bubble)}<circle r="32" fill="${eye}"/>${play(1.5, 0, 27, button)}`;

const logo = (text: string): Picture => ({
  width: 960,
  box: [0, 0, 320, 320],
  drawing:
    group("translate(155 104) scale(1.8)", sign(PALETTE.blue, PALETTE.white, PALETTE.orange)) +
    group(`translate(${160 - (NAME_WIDTH * 0.9) / 2} 294) scale(.9)`, line(NAME, text, 9.5)),
});

const square = (
  size: number,
  ground: string,
  scale: number,
  ...colors: [string, string, string]
): Picture => ({
  width: size,
  box: [-54, -54, 108, 108],
  drawing: ground + group(`scale(${scale}) translate(-6 -6)`, sign(...colors)),
});

const ground = box(-54, -54, 108, 108, 0, PALETTE.blue);
const onBlue = [PALETTE.white, PALETTE.blue, PALETTE.white] as [string, string, string];

/** The logo in a single color, which the system tints in themed launchers and the status bar. */
const silhouette = (size: number, scale: number): Picture => ({
  width: size,
  box: [-54, -54, 108, 108],
  drawing: group(
    `scale(${scale}) translate(-6 -6)`,
    `<mask id="eye"><rect x="-60" y="-60" width="130" height="130" fill="#fff"/><circle r="32" fill="#000"/></mask>`,
    shape(BUBBLE, "#fff", 'mask="url(#eye)"'),
    play(1.5, 0, 27, "#fff"),
  ),
});

export const LOGOS: Record<string, Picture> = {
  "logos/logo-splash-screen.png": logo(PALETTE.ink),
  "logos/logo-splash-screen-darkmode.png": logo(PALETTE.white),
  "logos/primaryLogo.png": logo(PALETTE.ink),
  "logos/primaryLogo_dark.png": logo(PALETTE.white),
  "logos/icon.png": square(1024, ground, 0.66, ...onBlue),
  // Launchers only show the central two thirds of the next two pictures.
  "logos/adaptive-foreground.png": square(1024, "", 0.42, ...onBlue),
  "logos/adaptive-monochrome.png": silhouette(1024, 0.42),
  "logos/notification.png": silhouette(96, 0.88),
  "logos/favicon.png": {
    width: 96,
    box: [-54, -54, 108, 108],
    drawing:
      box(-54, -54, 108, 108, 26, PALETTE.blue) +
      at(0, 0, group("scale(.76) translate(-6 -6)", sign(...onBlue))),
  },
};
