/*
 * Draws the box that lists the meanings of a word, or a spinner while they are loading. `useTop`
 * turns the wanted position into a top edge that suits the window, and the box then unfolds
 * vertically once. A pressed row hands its definition to `onPress`; closing the tooltip is up to
 * the component that renders it.
 */
import { useEffect, useState } from "react";
import {
  ActivityIndicator,
  Animated,
  Pressable,
  ScrollView,
  Text,
  useWindowDimensions,
  View,
} from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import {
  type ByBreakpoint,
  createStyleSheet,
  shadowMixin,
  useBreakpointValue,
  useStyles,
  useTheme,
} from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";

export enum WordLookupTooltipPosition {
  ABOVE_WORD = 0,
  CENTERED = 1,
  TOP = 2,
}

interface TooltipWithDefinitionsProps {
  definitionsList: readonly DefinitionType[];
  /**
   * While this is true, `definitionsList` isn't rendered.
   */
  isLoading?: boolean;
  onPress: (definition: DefinitionType) => void;
  position: WordLookupTooltipPosition;
  /** Top edge of the word on the screen. */
  yWordCoordinate?: number;
}

type Sizes = ByBreakpoint<number> & { S_0: number };

/**
 * Used by both the box style and `useTop`, so that the computed position always matches the height
 * that is drawn.
 */
const HEIGHT: Sizes = { S_0: 155, L_744: 250, XXL_1024: 280 };
const ARROW: Sizes = { S_0: 24, L_744: 36, XXL_1024: 42 };
const TOP: Sizes = { S_0: 130, M_390: 155, L_744: 180, XXL_1024: 280 };
/**
 * A fixed distance from the top of the window, not derived from its middle.
 */
const CENTERED: Sizes = { S_0: 440, L_744: 560, XXL_1024: 600 };
const SPACE_ABOVE_WORD = 40;
const SMALLEST_TOP = 60;
/**
 * The minimum space below the tooltip. Only matters in short windows, such as phones in landscape.
 */
const SPACE_BELOW = 16;
const GROWING = { toValue: 1, duration: 150, useNativeDriver: hasNativeDriver };

/**
 * Fixed positions move up if the box would leave the window: with the L_744 sizes and a window
 * height of 390, `lowest` is 390 - 250 - 16 = 124, so the 180 of `TOP` becomes 124.
 */
function useTop({ position, yWordCoordinate = 0 }: TooltipWithDefinitionsProps): number {
  const height = useBreakpointValue(HEIGHT);
  // The table is chosen inside the call, so that the hook runs on every render. For `ABOVE_WORD`,
  // the value isn't used.
  const fixed = useBreakpointValue(position === WordLookupTooltipPosition.TOP ? TOP : CENTERED);
  const lowest = useWindowDimensions().height - height - SPACE_BELOW;
  if (position !== WordLookupTooltipPosition.ABOVE_WORD) return Math.min(fixed, lowest);
  // With a height of 155, a word at 400 gives 400 - 155 - 40 = 205. A word at 200 would give 5, so
  // `SMALLEST_TOP` applies, as it does without a coordinate.
  return Math.max(SMALLEST_TOP, yWordCoordinate - height - SPACE_ABOVE_WORD);
}

/** A tooltip with one row for each definition. */
export const TooltipWithDefinitions = (props: TooltipWithDefinitionsProps) => {
  const styles = useStyles(TooltipStyles);
  const top = useTop(props);
  // Created once and kept between renders, so the box doesn't unfold again when the rows replace
  // the spinner.
  const [scaleY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.timing(scaleY, GROWING);
    growing.start();
    return () => growing.stop();
  }, [scaleY]);

  // The container is as wide as the window, but `box-none` lets touches beside the box reach what
  // is behind it, such as the area that closes the tooltip.
  return (
    <View pointerEvents="box-none" style={[styles.container, { top }]}>
      <Animated.View style={[styles.box, { transform: [{ scaleY }] }]}>
        {props.isLoading ? (
          <ActivityIndicator size="small" />
        ) : (
          <ScrollView persistentScrollbar>
            {props.definitionsList.map((definition, index) => (
              <DefinitionRow
                key={definition.id}
                isFirst={index === 0}
                definition={definition}
                onPress={props.onPress}
              />
            ))}
          </ScrollView>
        )}
      </Animated.View>
    </View>
  );
};

interface DefinitionRowProps {
  definition: DefinitionType;
  /** Only the first definition may take several lines. */
  isFirst: boolean;
  onPress: (definition: DefinitionType) => void;
}

const DefinitionRow = ({ definition, isFirst, onPress }: DefinitionRowProps) => {
  const styles = useStyles(TooltipStyles);
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      onPress={() => onPress(definition)}
      style={[styles.row, !isFirst && styles.separated]}
    >
      <Text numberOfLines={isFirst ? undefined : 1} style={styles.translation}>
        {definition.translation}
      </Text>
      <QVSvgArrow
        direction="right"
        isThick
        size={useBreakpointValue(ARROW)}
        color={colors.primarySupport}
      />
    </Pressable>
  );
};

/**
 * The box keeps its height whatever it contains, so it doesn't jump after loading, and long lists
 * scroll inside it.
 */
const TooltipStyles = createStyleSheet((theme) => ({
  container: { position: "absolute", left: 0, right: 0, alignItems: "center" },
  box: {
    width: { S_0: 300, L_744: 520, XXL_1024: 650 },
    height: HEIGHT,
    justifyContent: "center",
    padding: 10,
    borderRadius: 12,
    backgroundColor: theme.colors.background,
    ...shadowMixin(12, { theme, opacity: 0.3 }),
  },
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 48, padding: 6 },
  separated: { borderTopWidth: 1, borderTopColor: theme.colors.barLine },
  translation: { flex: 1, color: theme.colors.text, fontSize: theme.fonts.size.l },
}));
