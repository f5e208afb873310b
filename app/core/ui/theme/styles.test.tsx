import { act, render } from "@testing-library/react";
import { Text } from "react-native";
import { createStyleSheet, useStyles } from ".";
import { valueAt } from "./breakpoints";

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
  "in a window %i pixels wide, the font size is %i and the top padding is %s",
  async (width, fontSize, paddingTop) => {
    render(<Label />);
    await resizeTo(width);
    expect(shown.fontSize).toBe(fontSize);
    expect(shown.paddingTop).toBe(paddingTop);
    expect("paddingTop" in shown).toBe(paddingTop !== undefined);
    expect(shown.shadowOffset).toEqual({ width: 3, height: 0 });
  },
);

test.each([
  [{ XS: 4, S_0: 10, L_744: 20 }, 0, 20],
  [{ XS: 4, S_0: 10, L_744: 20 }, 0.5, 12],
  [{ XS: 4, S_0: 10, L_744: 20 }, 1, 4],
  [{ S_0: 10, L_744: 20 }, 1, 10],
  [{ XS: "row", S_0: "column" }, 0.5, "column"],
  [{ XS: "row", S_0: "column" }, 1, "row"],
])(
  "the tablet value of %j at a shrinkage of %d (0 is full size, 1 the smallest) is %s",
  (values, shrinkage, expected) => {
    expect(valueAt<number | string>(values, "L_744", shrinkage)).toBe(expected);
  },
);
