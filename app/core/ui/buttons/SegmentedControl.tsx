/*
 * Draws a radio group whose segments share the width equally. It keeps no selection of its own: a
 * press reports the new value through `onChange`, and the highlight moves when the parent passes
 * that value back.
 */
import { Pressable, View } from "react-native";
import { FittedText } from "../text/FittedText";
import { createStyleSheet, shadowMixin, useStyles } from "../theme";

interface SegmentedControlProps<Value> {
  /** Label of the whole control, for screen readers. */
  name: string;
  /**
   * The values must be distinct, because they also serve as React keys.
   */
  segments: readonly { value: Value; title: string }[];
  /**
   * If it equals none of the segments' values, no segment is highlighted.
   */
  value: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
}

/** A row of options, one of which is selected. */
export const SegmentedControl = <Value extends string | number>(
  props: SegmentedControlProps<Value>,
) => {
  const styles = useStyles(SegmentedControlStyles);
  return (
    <View
      role="radiogroup"
      aria-label={props.name}
      style={[styles.control, props.disabled && styles.controlDisabled]}
    >
      {props.segments.map(({ value, title }) => {
        // Pressing the selected segment does nothing, so `onChange` always reports a value other
        // than the current one.
        const isChosen = value === props.value;
        return (
          <Pressable
            key={value}
            role="radio"
            aria-checked={isChosen}
            disabled={props.disabled}
            onPress={() => !isChosen && props.onChange(value)}
            style={styles.touchArea}
          >
            <View style={[styles.segment, isChosen && styles.segmentChosen]}>
              <FittedText text={title} style={[styles.title, isChosen && styles.titleChosen]} />
            </View>
          </Pressable>
        );
      })}
    </View>
  );
};

/**
 * The padding of `touchArea` enlarges the area that reacts to presses, and its negative margin
 * cancels the effect on the layout. A segment 36 high can be pressed over 36 + 6 + 6 = 48, yet
 * still takes up 36 in the row.
 */
const SegmentedControlStyles = createStyleSheet((theme) => ({
  control: {
    flexDirection: "row",
    padding: 2,
    borderRadius: 10,
    backgroundColor: theme.colors.backgroundDisabled,
  },
  controlDisabled: { opacity: 0.4 },
  touchArea: { flex: 1, marginVertical: -6, paddingVertical: 6 },
  segment: {
    minHeight: { S_0: 36, L_744: 40, XXL_1024: 46 },
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
    borderRadius: 8,
  },
  segmentChosen: {
    backgroundColor: theme.colors.background,
    ...shadowMixin(4, { theme, height: 1, opacity: 0.15 }),
  },
  title: {
    color: theme.colors.text,
    fontSize: theme.fonts.size.m,
    fontWeight: theme.fonts.weight.medium,
  },
  titleChosen: { fontWeight: theme.fonts.weight.bold },
}));
