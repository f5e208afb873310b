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
  ["20 by default", { XS: 4, S_0: 10, L_744: 20 }, 0, 20],
  ["12 if it is half as small as possible", { XS: 4, S_0: 10, L_744: 20 }, 0.5, 12],
  ["4 if it is as small as possible", { XS: 4, S_0: 10, L_744: 20 }, 1, 4],
  ["10 if it is as small as possible and has no `XS`", { S_0: 10, L_744: 20 }, 1, 10],
  ["a row only if it is as small as possible", { XS: "row", S_0: "column" }, 1, "row"],
  ["a column otherwise", { XS: "row", S_0: "column" }, 0.5, "column"],
])("a style value on a tablet is %s", (_what, values, shrinkage, expected) => {
  expect(valueAt<number | string>(values, "L_744", shrinkage)).toBe(expected);
});
