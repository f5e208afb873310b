import { type Ref, useLayoutEffect, useRef } from "react";
import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";

/** Returns the exact width: a text that is a fraction of a pixel too long is already cut off. */
const widthOfText = (element: HTMLElement): number => {
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getBoundingClientRect().width;
};

/**
 * The maximum number of attempts. One may not be enough, because the width of a text isn't exactly
 * proportional to its font size, least of all in Chinese.
 */
const STEPS = 3;

const shrinkToFit = (element: HTMLElement, smallestScale: number) => {
  element.style.fontSize = "";
  const { fontSize, paddingLeft, paddingRight } = getComputedStyle(element);
  const size = Number.parseFloat(fontSize);
  const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
  let scale = 1;
  for (let step = 0; step < STEPS; step++) {
    const share = (element.getBoundingClientRect().width - padding) / widthOfText(element);
    // Hidden texts have no width. They keep their usual size.
    if (!(share > 0 && share < 1)) return;
    // Shrinks slightly more than needed: otherwise the last letter might be cut off.
    scale *= share * 0.98;
    element.style.fontSize = `${size * Math.max(scale, smallestScale)}px`;
  }
};

const STEP = 0.05;
const isCut = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight + 1;

/** Reduces the font size step by step, because line breaks can't be calculated. */
const shrinkLinesToFit = (element: HTMLElement, smallestScale: number) => {
  element.style.fontSize = "";
  const size = Number.parseFloat(getComputedStyle(element).fontSize);
  for (let scale = 1 - STEP; scale >= smallestScale && isCut(element); scale -= STEP)
    element.style.fontSize = `${size * scale}px`;
};

/** A text that shrinks to fit its parent. Phones support this natively, browsers don't. */
export const FittedText = (props: FittedTextProps) => {
  const { text, style, lines = 1, smallestScale = 0, role } = props;
  const ref = useRef<HTMLElement>(null);

  // Runs after every render, because the text or its style may have changed.
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element?.parentElement) return;
    // The observer also runs once at the start, after the browser's layout and before it paints.
    // Measuring the text right here would cause an additional layout.
    const shrink = lines > 1 ? shrinkLinesToFit : shrinkToFit;
    const observer = new ResizeObserver(() => shrink(element, smallestScale));
    observer.observe(element.parentElement);
    return () => observer.disconnect();
  });

  return (
    <Text ref={ref as unknown as Ref<Text>} role={role} style={style} numberOfLines={lines}>
      {text}
    </Text>
  );
};
