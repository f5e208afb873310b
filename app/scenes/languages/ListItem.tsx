import type { ReactNode } from "react";
import { Pressable, Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { LanguagesListStyles } from "./LanguagesListStyles";

interface ListItemProps {
  icon: ReactNode;
  title: string;
  subtitle?: string;
  accessory?: ReactNode;
  /** Stands beside what the row's own press covers. */
  button?: ReactNode;
  isLastInList?: boolean;
  /** For a row that is one of several choices. */
  isChecked?: boolean;
  onPress?: () => void;
}

export const ListItem = (props: ListItemProps) => {
  const { icon, title, subtitle, accessory, button, isLastInList = false, onPress } = props;
  const styles = useStyles(LanguagesListStyles);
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
