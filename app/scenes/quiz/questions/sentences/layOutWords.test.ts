import { layOutWords, moveWord } from "./layOutWords";

/** Two of the short words fit into a row. */
const room = { widths: [40, 40, 40, 90], width: 100, lineHeight: 50, top: 0 };

test("words moved to the answer leave free places in the word bank", () => {
  const { lines, homes, places, height } = layOutWords([3, 0], room);
  expect(lines).toBe(3);
  expect(homes).toEqual([
    { x: 0, y: 180 },
    { x: 48, y: 180 },
    { x: 0, y: 230 },
    { x: 0, y: 280 },
  ]);
  expect(places).toEqual([{ x: 0, y: 50 }, homes[1], homes[2], { x: 0, y: 0 }]);
  expect(height).toBe(330);
});

test("words can be dragged between the answer and the word bank in landscape", () => {
  const beside = { ...room, isBankBeside: true };
  const { homes, places, height } = layOutWords([3], beside);
  expect(homes).toEqual([
    { x: 130, y: 0 },
    { x: 178, y: 0 },
    { x: 130, y: 50 },
    { x: 130, y: 100 },
  ]);
  expect(places[3]).toEqual({ x: 0, y: 0 });
  expect(height).toBe(150);
  expect(moveWord([3], 0, { x: 20, y: 70 }, beside)).toEqual([3, 0]);
  expect(moveWord([3, 0], 0, { x: 150, y: 20 }, beside)).toEqual([3]);
});

test.each([
  ["to the place of another word", [0, 1], 2, { x: 20, y: 20 }, [2, 0, 1]],
  ["to the end of the answer", [0, 1], 2, { x: 20, y: 70 }, [0, 1, 2]],
  ["behind the next word", [0, 1, 2], 0, { x: 60, y: 20 }, [1, 0, 2]],
  ["back to the word bank", [0, 1, 2], 1, { x: 20, y: 200 }, [0, 2]],
])("a word can be dragged %s", (_, placed, word, point, expected) => {
  expect(moveWord(placed, word, point, room)).toEqual(expected);
});
