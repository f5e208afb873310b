import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { useStyles } from "../theme";
import { CardContent, type CardContentProps } from "./CardContent";
import { CardStyles } from "./CardStyles";

interface CardProps extends CardContentProps {
  variant?: StyleProp<ViewStyle>;
  /** Without it the card can't be pressed. */
  action?: () => void;
}

export const Card = ({ variant, action, ...content }: CardProps) => {
  const styles = useStyles(CardStyles);

  if (!action) {
    return (
      <View style={[styles.card, variant]}>
        <CardContent {...content} isPressed={false} />
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      onPress={() => action()}
      style={({ pressed }) => [styles.card, pressed && styles.cardPressed, variant]}
    >
      {({ pressed }) => <CardContent {...content} isPressed={pressed} />}
    </Pressable>
  );
};
