import { findPlace } from "./findPlace";

const area = { x: 0, y: 100, width: 400, height: 400 };
const row = (y: number) => ({ x: 0, y, width: 400, height: 50, weight: 1000 });

test.each([
  [
    "is placed in the middle of the bottom edge if there is room",
    [row(100)],
    { left: 150, top: 300, size: 100 },
  ],
  ["is placed above a text that is at the bottom", [row(450)], { left: 150, top: 250, size: 100 }],
  ["is smaller if there isn't enough room", [100, 230, 360].map(row), { top: 315, size: 85 }],
  [
    "is placed next to a text that leaves no room below",
    [{ ...row(100), width: 200, height: 400 }],
    { left: 200, top: 300, size: 100 },
  ],
])("a badge %s", (_what, obstacles, expected) => {
  expect(findPlace(area, 100, obstacles)).toMatchObject(expected);
});
