import type { ReactNode } from "react";
import type { ColorValue } from "react-native";
import { Path, Svg } from "@/core/ui/svg";
import { useTheme } from "@/core/ui/theme";

export enum WordDecorationStyle {
  DottedDefault = 0,
  DottedPrimary = 1,
  SolidDefault = 2,
  SolidPrimary = 3,
}

interface DecorationLineProps {
  decorationStyle: WordDecorationStyle;
  isShowDecoration?: boolean;
  children?: ReactNode;
}

const { DottedPrimary, SolidDefault, SolidPrimary } = WordDecorationStyle;

/** Draws a line below a word. */
export const DecorationLine = (props: DecorationLineProps) => {
  const { decorationStyle, isShowDecoration = true, children } = props;
  const { colors } = useTheme();
  const isPrimary = decorationStyle === DottedPrimary || decorationStyle === SolidPrimary;
  const isSolid = decorationStyle === SolidDefault || decorationStyle === SolidPrimary;
  return (
    <UnderlineView
      dotColor={isPrimary ? colors.primary : colors.text}
      dotSpacing={isSolid ? 0 : 2}
      isShow={isShowDecoration}
    >
      {children}
    </UnderlineView>
  );
};

interface UnderlineViewProps {
  borderHeight?: number;
  dotSize?: number;
  dotColor?: ColorValue;
  /** The space between the dots. 0 draws a solid line. */
  dotSpacing?: number;
  isShow?: boolean;
  children?: ReactNode;
}

/** Longer than any word. The SVG cuts the line off at the end of the word. */
const LINE_LENGTH = 2000;

const LINE_PLACE = { position: "absolute", bottom: 0, left: 0 } as const;

export const UnderlineView = (props: UnderlineViewProps) => {
  const { borderHeight = 1, dotSize = 1, dotColor = "#000", dotSpacing = 2, isShow = true } = props;
  return (
    <>
      {props.children}
      {isShow && (
        <Svg aria-hidden width="100%" height={borderHeight} style={LINE_PLACE}>
          <Path
            d={`M0 ${borderHeight / 2}H${LINE_LENGTH}`}
            stroke={dotColor}
            strokeWidth={borderHeight}
            strokeDasharray={dotSpacing > 0 ? [dotSize, dotSpacing] : undefined}
          />
        </Svg>
      )}
    </>
  );
};
