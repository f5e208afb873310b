import { type Ref, useLayoutEffect, useRef } from "react";
import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";

/** To the fraction: a text that is too long by a hair already ends in dots. */
const widthOfText = (element: HTMLElement): number => {
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getBoundingClientRect().width;
};

/** Letters don't shrink evenly, least of all characters, so it may take a second step. */
const STEPS = 3;

const shrinkToFit = (element: HTMLElement, smallestScale: number) => {
  element.style.fontSize = "";
  const { fontSize, paddingLeft, paddingRight } = getComputedStyle(element);
  const size = Number.parseFloat(fontSize);
  const padding = Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
  let scale = 1;
  for (let step = 0; step < STEPS; step++) {
    const share = (element.getBoundingClientRect().width - padding) / widthOfText(element);
    if (!(share < 1)) return;
    // Without some room the last letter would be cut.
    scale *= share * 0.98;
    element.style.fontSize = `${size * Math.max(scale, smallestScale)}px`;
  }
};

const STEP = 0.05;
const isCut = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight + 1;

/** How lines break can't be reckoned: it is tried. */
const shrinkLinesToFit = (element: HTMLElement, smallestScale: number) => {
  element.style.fontSize = "";
  const size = Number.parseFloat(getComputedStyle(element).fontSize);
  for (let scale = 1 - STEP; scale >= smallestScale && isCut(element); scale -= STEP)
    element.style.fontSize = `${size * scale}px`;
};

/** Shrinks until it fits its parent. Browsers have no such text of their own. */
export const FittedText = (props: FittedTextProps) => {
  const { text, style, lines = 1, smallestScale = 0, role } = props;
  const ref = useRef<HTMLElement>(null);

  // After every drawing: the text or its style may be new.
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element?.parentElement) return;
    // It also calls once at the beginning: before the browser paints, but after it has laid out the
    // page, which a text that measures at once would make it do one more time.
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
