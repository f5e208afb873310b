import { findPlace } from "./findPlace";

const area = { x: 0, y: 100, width: 400, height: 400 };
const row = (y: number, weight: number) => ({ x: 0, y, width: 400, height: 50, weight });

test.each([
  ["in the middle of the bottom edge if there is room", [row(100, 9)], { left: 150, top: 300 }],
  ["above a text that is at the bottom", [row(450, 9)], { left: 150, top: 250 }],
  [
    "next to a text that leaves no room below",
    [{ ...row(100, 9), width: 200, height: 400 }],
    { left: 200, top: 300 },
  ],
  [
    "over the less important text if there is no room",
    [
      { ...row(100, 9), height: 300 },
      { ...row(400, 99), height: 100 },
    ],
    { left: 150, top: 200 },
  ],
])("a badge is placed %s", (_where, obstacles, expected) => {
  expect(findPlace(area, 100, obstacles)).toMatchObject(expected);
});
