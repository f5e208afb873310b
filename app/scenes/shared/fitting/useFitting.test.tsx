/*
 * Tests `useFitting` without real layout: simple formulas stand in for the heights that a page
 * would measure. `fitContent` repeats measuring and shrinking until the hook reports a final size,
 * and the other tests call `shrinkToFit` directly to check the reset and the end of the loop.
 */
import { act, renderHook } from "@testing-library/react";
import { useLayoutEffect } from "react";
import { useFitting } from "./useFitting";

/** Fits a picture and a long text into a room, and returns how high both are then. */
function fitContent(room: number) {
  const { result } = renderHook(() => useFitting());
  const content = () => {
    const { pictureHeight, shrinkage } = result.current;
    const height = Math.min(pictureHeight, 200);
    // Goes from 24 without shrinkage down to 8 at full shrinkage; a shrinkage of 3/8 gives 18 and
    // thus a text height of 324.
    const fontSize = 24 - 16 * shrinkage;
    // Smaller letters also need fewer lines.
    return { picture: height < 72 ? 0 : height, text: fontSize ** 2 };
  };
  // Reads the content anew in each pass, because `act` has rendered the hook with its new size by
  // then.
  for (let isFinal = false; !isFinal; ) {
    const { picture, text } = content();
    act(() => {
      const { shrinkToFit } = result.current;
      isFinal = shrinkToFit(picture + text, { width: 400, height: room }, picture);
    });
  }
  return content();
}

// In a room of 330, the text of 576 first goes to step 2 with a height of 400, and then to step 3
// with 324, which fits.
test.each([
  ["keeps its size if everything fits", 800, { picture: 200, text: 576 }],
  [
    "has a smaller picture if that makes enough room for the text",
    676,
    { picture: 100, text: 576 },
  ],
  ["has no picture if the picture would be tiny", 626, { picture: 0, text: 576 }],
  ["has smaller letters if removing the picture isn't enough", 330, { picture: 0, text: 324 }],
  ["has slightly smaller letters if that is enough", 500, { picture: 0, text: 484 }],
  ["has the smallest letters if it has to scroll", 50, { picture: 0, text: 64 }],
])("content %s", (_what, room, expected) => {
  expect(fitContent(room)).toEqual(expected);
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
  // 600 is too high for 460, so this takes the first of the eight steps.
  measure(600, [460, 400, "words"]);
  expect(result.current.shrinkage).toBeGreaterThan(0);
  // 400 would fit into each of these rooms as it is, so only the reset for a changed room can
  // bring the shrinkage back to 0.
  measure(400, room);
  expect(result.current.shrinkage).toBe(0);
});

test("a picture that keeps its height for a while doesn't cause an endless loop", () => {
  const { result } = renderHook(() => {
    const fitting = useFitting();
    // Reports the old picture height of 200 after each render, even once the hook has asked for
    // 100. Setting the size again each time would never end.
    useLayoutEffect(() => void fitting.shrinkToFit(500, { width: 400, height: 400 }, 200));
    return fitting;
  });
  expect(result.current.pictureHeight).toBe(100);
});
