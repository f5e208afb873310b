/*
 * Lays out the inside of a card: an icon on one side, and a title with its comment. It keeps no
 * state; the parent supplies `isPressed`, which recolors the text. The row direction has to come
 * from the parent as well, because the result is a fragment.
 */
import type { ReactNode } from "react";
import { type StyleProp, Text, type TextStyle, View } from "react-native";
import { useStyles } from "../theme";
import { CardCommentPosition } from "./CardCommentPosition";
import { CardIconPosition } from "./CardIconPosition";
import { CardStyles } from "./CardStyles";

export interface CardContentProps {
  value?: string;
  comment?: string;
  commentPosition?: CardCommentPosition;
  icon?: ReactNode;
  iconPosition?: CardIconPosition;
  titleStyle?: StyleProp<TextStyle>;
  commentStyle?: StyleProp<TextStyle>;
  /** The title stands in the middle of the free width. */
  centeredTitle?: boolean;
  /** Gives the title the free width, so that a long one wraps beside the icon. */
  isBigInfoTitle?: boolean;
}

export const CardContent = (props: CardContentProps & { isPressed: boolean }) => {
  // By default the comment continues the title's line, and an icon stands on the left.
  const { commentPosition = CardCommentPosition.RIGHT, isPressed } = props;
  const { icon, iconPosition = CardIconPosition.LEFT } = props;
  const styles = useStyles(CardStyles);
  const pressed = isPressed && styles.textPressed;
  // Starts from the title's text style, then replaces its color. The styles added later in each
  // `Text` override both.
  const comment = [styles.text, styles.comment];

  // The order of the children is the order on screen, so the icon has a separate branch before and
  // after the title block.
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
