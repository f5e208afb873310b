/*
 * Draws a labelled box that acts as a switch and reports presses to its parent. It is controlled:
 * the text and the fill follow the value prop, so a press changes nothing on screen until the
 * parent passes the new value.
 */
import { type ColorValue, Pressable, Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface TogglerProps {
  /** The label for screen readers. */
  name: string;
  /**
   * A missing value counts as off, so the first press then reports true.
   */
  value?: boolean;
  color?: ColorValue;
  titleOn?: string;
  titleOff?: string;
  disabled?: boolean;
  /** Called at every press, before `onChange`. */
  touchRespondMethod?: () => void;
  onChange?: (value: boolean) => void;
}

/** A switch that shows its state as a text, "On" or "Off". The parent stores the state. */
export const Toggler = (props: TogglerProps) => {
  const { value = false, color = "green", disabled = false } = props;
  const { titleOn = "On", titleOff = "Off" } = props;
  const styles = useStyles(TogglerStyles);
  // The disabled entry of the styles is never applied as a style; it only carries a theme colour
  // to this line.
  const shownColor = disabled ? styles.disabled.borderColor : color;
  // A disabled switch is never filled. With value true it still reads "On", but as an outline with
  // the text in the disabled colour.
  const isFilled = value && !disabled;

  const press = () => {
    props.touchRespondMethod?.();
    // Reports the opposite of the value from the latest render: true if the box shows "Off".
    props.onChange?.(!value);
  };
  return (
    <Pressable
      role="switch"
      aria-label={props.name}
      aria-checked={value}
      disabled={disabled}
      onPress={press}
      style={styles.touchArea}
    >
      <View
        style={[styles.box, { borderColor: shownColor }, isFilled && { backgroundColor: color }]}
      >
        <Text style={[styles.title, { color: isFilled ? "#fff" : shownColor }]}>
          {value ? titleOn : titleOff}
        </Text>
      </View>
    </Pressable>
  );
};

const TogglerStyles = createStyleSheet(({ colors, fonts }) => ({
  touchArea: { minWidth: 48, minHeight: 48, alignItems: "flex-end", justifyContent: "center" },
  box: {
    minWidth: 45,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    alignItems: "center",
  },
  title: { fontSize: 14, fontWeight: fonts.weight.semiBold },
  disabled: { borderColor: colors.backgroundDisabled },
}));
