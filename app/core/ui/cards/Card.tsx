/*
 * Draws a card with a title, an optional comment and an icon on either side. `Card` decides
 * whether the box can be pressed, and passes the other props on to `CardContent`, which lays out
 * the row. The pressed state flows down from `Pressable`, so that border and text change color
 * together.
 */
import type { ReactNode } from "react";
import {
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { createStyleSheet, shadowMixin, useStyles } from "../theme";

export enum CardCommentPosition {
  /** Right after the title, in the same paragraph. */
  RIGHT,
  BOTTOM,
}

export enum CardIconPosition {
  LEFT,
  RIGHT,
}

/**
 * Takes the content props too, so callers configure box and content in one place.
 */
interface CardProps extends CardContentProps {
  /**
   * Merged last into the box style, so it can override the pressed border color as well.
   */
  variant?: StyleProp<ViewStyle>;
  /** Called when the card is pressed. Without an action, the card can't be pressed. */
  action?: () => void;
}

export const Card = ({ variant, action, ...content }: CardProps) => {
  const styles = useStyles(CardStyles);

  // A plain `View` has no button role, so screen readers don't announce a static card as a button.
  // Adding or removing `action` later swaps the root element, and React then remounts the content,
  // including any state inside `icon`.
  if (!action) {
    return (
      <View style={[styles.card, variant]}>
        <CardContent {...content} isPressed={false} />
      </View>
    );
  }
  // Both the style and the children are functions of `pressed`, which saves keeping that state
  // here. The arrow function in `onPress` drops the press event, as `action` takes no arguments.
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

interface CardContentProps {
  value?: string;
  comment?: string;
  commentPosition?: CardCommentPosition;
  icon?: ReactNode;
  iconPosition?: CardIconPosition;
  titleStyle?: StyleProp<TextStyle>;
  commentStyle?: StyleProp<TextStyle>;
  /** Centers the title in the remaining width. */
  centeredTitle?: boolean;
  /** Gives the title the remaining width, so that a long title wraps next to the icon. */
  isBigInfoTitle?: boolean;
}

/**
 * Lays out icon, title and comment as siblings in the card's row; the fragment adds no box of its
 * own.
 */
const CardContent = (props: CardContentProps & { isPressed: boolean }) => {
  const { commentPosition = CardCommentPosition.RIGHT, isPressed } = props;
  const { icon, iconPosition = CardIconPosition.LEFT } = props;
  const styles = useStyles(CardStyles);
  // Follows `titleStyle` in the title, so the pressed color wins there. In the comment it precedes
  // `commentStyle`, so a color given by the caller stays while the card is pressed.
  const pressed = isPressed && styles.textPressed;
  const comment = [styles.text, styles.comment];

  // With `RIGHT`, the comment is nested in the title's `Text` and wraps with it: value "Level" and
  // comment "3" read "Level 3". With `BOTTOM`, it is a separate `Text` below, in a smaller size.
  return (
    <>
      {icon && iconPosition === CardIconPosition.LEFT && (
        <View style={styles.leftIcon}>{icon}</View>
      )}
      <View
        style={[
          styles.titleBlock,
          props.centeredTitle && styles.centeredTitle,
          props.isBigInfoTitle && styles.bigInfoTitle,
        ]}
      >
        <Text style={[styles.text, props.titleStyle, pressed]}>
          {props.value}{" "}
          {commentPosition === CardCommentPosition.RIGHT && (
            <Text style={[comment, pressed, props.commentStyle]}>{props.comment}</Text>
          )}
        </Text>
        {commentPosition === CardCommentPosition.BOTTOM && (
          <Text style={[comment, styles.bottomComment, pressed, props.commentStyle]}>
            {props.comment}
          </Text>
        )}
      </View>
      {icon && iconPosition === CardIconPosition.RIGHT && (
        <View style={styles.rightIcon}>{icon}</View>
      )}
    </>
  );
};

/**
 * The title block may shrink, so long text wraps inside the card. The right icon keeps its size,
 * and its automatic left margin pushes it to the far edge. `centeredTitle` centers within the
 * width beside the icon, not within the whole card.
 */
const CardStyles = createStyleSheet((theme) => ({
  card: {
    width: "100%",
    minHeight: { S_0: 58, L_744: 66, XXL_1024: 76 },
    paddingVertical: 12,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    borderWidth: 1,
    borderStyle: "solid",
    borderRadius: 6,
    borderColor: theme.colors.whiteBarLine,
    backgroundColor: theme.colors.whiteBarLine,
    ...shadowMixin(5, { theme, opacity: 0.13, height: 3 }),
  },
  cardPressed: { borderColor: theme.colors.primary },
  leftIcon: { marginRight: 14 },
  rightIcon: { flexShrink: 0, marginLeft: "auto", paddingLeft: 14 },
  titleBlock: { flexShrink: 1 },
  centeredTitle: { flex: 1, alignItems: "center" },
  bigInfoTitle: { flex: 1 },
  text: {
    color: theme.colors.text,
    fontSize: { S_0: 18, XL_810: 19, XXL_1024: 23 },
    fontWeight: theme.fonts.weight.medium,
  },
  comment: { color: theme.colors.gray70 },
  bottomComment: { fontSize: { S_0: 16, XL_810: 17, XXL_1024: 21 } },
  textPressed: { color: theme.colors.primary },
}));
