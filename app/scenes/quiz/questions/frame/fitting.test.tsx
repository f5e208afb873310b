import { act, renderHook } from "@testing-library/react";
import { useLayoutEffect } from "react";
import type { View } from "react-native";
import { useColumn } from "./fitting";

const fitAgain = () => {};

interface Heights {
  picture: number;
  text: number;
  /** The height of the text with the smallest letters. */
  smallText: number;
  room: number;
}

/** Fits a column with these heights, and returns what it looks like then. */
function fitColumn({ picture, text, smallText, room }: Heights) {
  const { result } = renderHook(() => useColumn(fitAgain));
  const column = () => {
    const { context, shrinkage } = result.current;
    const pictureHeight = Math.min(context.pictureHeight, picture);
    return {
      picture: pictureHeight < 72 ? 0 : pictureHeight,
      text: text - (text - smallText) * shrinkage,
    };
  };
  result.current.context.picture.current = {
    getBoundingClientRect: () => ({ height: column().picture }),
  } as unknown as View;
  for (let last = ""; last !== JSON.stringify(column()); ) {
    last = JSON.stringify(column());
    act(() => result.current.fit(column().picture + column().text, room));
  }
  return column();
}

const LONG = { picture: 200, text: 600, smallText: 300 };

test.each([
  ["keeps its size if everything fits", { ...LONG, room: 800 }, { picture: 200, text: 600 }],
  [
    "has a smaller picture if that makes enough room for the text",
    { ...LONG, room: 700 },
    { picture: 100, text: 600 },
  ],
  [
    "has no picture if the picture would be tiny",
    { ...LONG, room: 650 },
    { picture: 0, text: 600 },
  ],
  [
    "has smaller letters if removing the picture isn't enough",
    { ...LONG, room: 460 },
    { picture: 0, text: 450 },
  ],
  [
    "has slightly smaller letters if that is enough",
    { ...LONG, smallText: 100, room: 500 },
    { text: 475 },
  ],
  ["has the smallest letters if it has to scroll", { ...LONG, room: 200 }, { text: 300 }],
])("a column %s", (_what, heights, expected) => {
  expect(fitColumn(heights)).toMatchObject(expected);
});

test("a picture that keeps its height for a while doesn't cause an endless loop", () => {
  const picture = { getBoundingClientRect: () => ({ height: 200 }) } as unknown as View;
  const { result } = renderHook(() => {
    const column = useColumn(fitAgain);
    useLayoutEffect(() => {
      column.context.picture.current = picture;
      column.fit(500, 400);
    });
    return column;
  });
  expect(result.current.context.pictureHeight).toBe(100);
});
