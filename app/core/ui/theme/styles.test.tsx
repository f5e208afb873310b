import { act, render } from "@testing-library/react";
import { Text } from "react-native";
import { createStyleSheet, useStyles } from ".";

const Sheet = createStyleSheet(({ colors, fonts }) => ({
  label: {
    color: colors.text,
    fontSize: fonts.size.m,
    paddingTop: { L_744: 35, XXL_1024: 45 },
    shadowOffset: { width: 3, height: 0 },
  },
}));

let shown: Record<string, unknown> = {};
const Label = () => {
  shown = { ...useStyles(Sheet).label };
  return <Text>label</Text>;
};

const resizeTo = (width: number) =>
  act(() => {
    Object.assign(document.documentElement, { clientWidth: width });
    window.dispatchEvent(new Event("resize"));
  });

test.each([
  [389, 13, undefined],
  [390, 14, undefined],
  [743, 14, undefined],
  [744, 18, 35],
  [810, 18, 35],
  [1023, 18, 35],
  [1024, 24, 45],
])(
  "a window with a width of %i uses the styles of the largest breakpoint that fits",
  async (width, fontSize, paddingTop) => {
    render(<Label />);
    await resizeTo(width);
    expect(shown.fontSize).toBe(fontSize);
    expect(shown.paddingTop).toBe(paddingTop);
    expect("paddingTop" in shown).toBe(paddingTop !== undefined);
    expect(shown.shadowOffset).toEqual({ width: 3, height: 0 });
  },
);
