import { memo } from "react";
import { TouchableOpacity } from "react-native";
import { FittedText } from "../text/FittedText";
import { useStyles } from "../theme";
import { LinkButtonStyles } from "./LinkButtonStyles";

interface LinkButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

export const LinkButton = memo(({ title, onPress, disabled = false }: LinkButtonProps) => {
  const styles = useStyles(LinkButtonStyles);
  return (
    <TouchableOpacity role="button" disabled={disabled} onPress={onPress} style={styles.button}>
      <FittedText text={title} style={[styles.title, disabled && styles.titleDisabled]} />
    </TouchableOpacity>
  );
});
