import type { ReactNode } from "react";
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { LongPressable } from "./LongPressable";

interface AuthLayoutProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  onTitleLongPress?: () => void;
  description?: string;
  children?: ReactNode;
  footer?: ReactNode;
  footerWrapperStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  wide?: boolean;
  scrollable?: boolean;
  scrollContainerStyle?: StyleProp<ViewStyle>;
  scrollContentStyle?: StyleProp<ViewStyle>;
}

export const AuthLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  column: {
    width: "100%",
    maxWidth: { S_0: 480, XXL_1024: 640 },
    alignSelf: "center",
    paddingHorizontal: 32,
  },
  wideColumn: { maxWidth: { S_0: 480, L_744: 690, XXL_1024: 900 } },
  title: {
    color: colors.text,
    fontSize: { S_0: 24, L_744: 28, XXL_1024: 34 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  description: {
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
    marginTop: 12,
  },
  footer: {
    width: { S_0: 256, L_744: 320, XXL_1024: 400 },
    alignSelf: "center",
    alignItems: "center",
  },
}));

/** The frame of the pages that a learner sees before signing in. */
export const AuthLayout = (props: AuthLayoutProps) => {
  const { title, description, children, footer, onTitleLongPress } = props;
  const styles = useStyles(AuthLayoutStyles);
  const content = (
    <>
      {!!title && (
        <LongPressable onLongPress={onTitleLongPress}>
          <Text role="heading" style={[styles.title, props.titleStyle]}>
            {title}
          </Text>
        </LongPressable>
      )}
      {!!description && <Text style={styles.description}>{description}</Text>}
      {children}
      {!!footer && <View style={[styles.footer, props.footerWrapperStyle]}>{footer}</View>}
    </>
  );

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.column, props.wide && styles.wideColumn, props.containerStyle]}
    >
      {props.scrollable ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={props.scrollContainerStyle}
          contentContainerStyle={props.scrollContentStyle}
        >
          {content}
        </ScrollView>
      ) : (
        content
      )}
    </KeyboardAvoidingView>
  );
};
