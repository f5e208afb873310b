/*
 * Lays out one row of the language menu: icon, title and optional extras. The props decide how it
 * behaves: a radio button if `isChecked` is given, a plain button if there is just `onPress`, and
 * static content otherwise.
 */
import type { ReactNode } from "react";
import { Pressable, Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { LanguagesListStyles } from "./LanguagesListStyles";

interface ListItemProps {
  icon: ReactNode;
  title: string;
  /**
   * An empty string is treated like undefined. The text is nested in the title's, so it flows and
   * wraps with it.
   */
  subtitle?: string;
  accessory?: ReactNode;
  /** A separate button at the end of the row. Pressing it doesn't call `onPress`. */
  button?: ReactNode;
  isLastInList?: boolean;
  /** Set it if the row is a radio button. */
  isChecked?: boolean;
  onPress?: () => void;
}

export const ListItem = (props: ListItemProps) => {
  const { icon, title, subtitle, accessory, button, isLastInList = false, onPress } = props;
  const styles = useStyles(LanguagesListStyles);
  // Compares with undefined because `false` also means a radio button, one that isn't selected.
  const isChoice = props.isChecked !== undefined;
  const content = (
    <>
      {icon}
      <Text style={styles.rowTitle}>
        {title}
        {!!subtitle && <Text style={styles.rowSubtitle}>{`  ${subtitle}`}</Text>}
      </Text>
      {accessory}
    </>
  );

  // `button` is a sibling of the pressable, not its child, which keeps the two presses apart. A
  // radio button without `onPress` stays a pressable but is disabled, so it keeps its role and
  // checked state.
  return (
    <View style={[styles.row, !isLastInList && styles.rowLine]}>
      {onPress || isChoice ? (
        <Pressable
          role={isChoice ? "radio" : "button"}
          aria-checked={props.isChecked}
          disabled={!onPress}
          onPress={onPress}
          style={({ pressed }) => [styles.rowContent, pressed && styles.rowPressed]}
        >
          {content}
        </Pressable>
      ) : (
        <View style={styles.rowContent}>{content}</View>
      )}
      {button}
    </View>
  );
};
