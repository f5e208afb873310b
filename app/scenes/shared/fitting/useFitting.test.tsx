import { act, renderHook } from "@testing-library/react";
import { useLayoutEffect } from "react";
import { useFitting } from "./useFitting";

interface Heights {
  picture: number;
  text: number;
  /** The height of the text with the smallest letters. */
  smallText: number;
}

/** Fits content with these heights into a room, and returns what it looks like then. */
function fitContent({ picture, text, smallText }: Heights, room: number) {
  const { result } = renderHook(() => useFitting());
  const content = () => {
    const { pictureHeight, shrinkage } = result.current;
    const height = Math.min(pictureHeight, picture);
    return {
      picture: height < 72 ? 0 : height,
      text: text - (text - smallText) * shrinkage,
    };
  };
  for (let isFinal = false; !isFinal; ) {
    const { picture, text } = content();
    act(() => {
      const { shrinkToFit } = result.current;
      isFinal = shrinkToFit(picture + text, { width: 400, height: room }, picture);
    });
  }
  return content();
}

const LONG = { picture: 200, text: 600, smallText: 300 };

test.each([
  ["keeps its size if everything fits", LONG, 800, { picture: 200, text: 600 }],
  [
    "has a smaller picture if that makes enough room for the text",
    LONG,
    700,
    { picture: 100, text: 600 },
  ],
  ["has no picture if the picture would be tiny", LONG, 650, { picture: 0, text: 600 }],
  [
    "has smaller letters if removing the picture isn't enough",
    LONG,
    460,
    { picture: 0, text: 450 },
  ],
  [
    "has slightly smaller letters if that is enough",
    { ...LONG, smallText: 100 },
    500,
    { text: 475 },
  ],
  ["has the smallest letters if it has to scroll", LONG, 200, { text: 300 }],
])("content %s", (_what, heights, room, expected) => {
  expect(fitContent(heights, room)).toMatchObject(expected);
});

test.each([
  ["a higher window", [800, 400, "words"]],
  ["a wider window", [460, 900, "words"]],
  ["other settings", [460, 400, "translation"]],
] as const)("%s: letters that were made smaller are fitted again", (_what, room) => {
  const { result } = renderHook(() => useFitting());
  const measure = (
    contentHeight: number,
    [height, width, settings]: readonly [number, number, string],
  ) => act(() => void result.current.shrinkToFit(contentHeight, { width, height, settings }));
  measure(600, [460, 400, "words"]);
  expect(result.current.shrinkage).toBeGreaterThan(0);
  measure(400, room);
  expect(result.current.shrinkage).toBe(0);
});

test("a picture that keeps its height for a while doesn't cause an endless loop", () => {
  const { result } = renderHook(() => {
    const fitting = useFitting();
    useLayoutEffect(() => void fitting.shrinkToFit(500, { width: 400, height: 400 }, 200));
    return fitting;
  });
  expect(result.current.pictureHeight).toBe(100);
});
