import type { ReactNode } from "react";
import { Pressable, ScrollView, Text, View } from "react-native";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface AuthLayoutProps {
  title?: string;
  onTitleLongPress?: () => void;
  description?: string;
  children?: ReactNode;
  /** Rendered below the children, in a narrower column. */
  footer?: ReactNode;
  /** Always visible at the bottom of the page: everything else scrolls. */
  bottom?: ReactNode;
  wide?: boolean;
}

/** The layout of the login, sign-up and forgotten-password pages: a single column in the middle. */
export const AuthLayout = (props: AuthLayoutProps) => {
  const { title, description, children, footer, bottom } = props;
  const styles = useStyles(AuthLayoutStyles);
  const column = [styles.column, props.wide && styles.wideColumn];

  return (
    <KeyboardAvoider>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={[column, styles.growing]}>
          {!!title && (
            <LongPressable onLongPress={props.onTitleLongPress}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
            </LongPressable>
          )}
          {!!description && <Text style={styles.description}>{description}</Text>}
          {children}
          {!!footer && <View style={styles.footer}>{footer}</View>}
        </View>
      </ScrollView>
      {!!bottom && <View style={column}>{bottom}</View>}
    </KeyboardAvoider>
  );
};

interface LongPressableProps {
  onLongPress?: () => void;
  children: ReactNode;
}

/**
 * Adds a long press that opens hidden developer functions. Keyboards and screen readers ignore it.
 */
export const LongPressable = ({ onLongPress, children }: LongPressableProps) =>
  onLongPress ? (
    <Pressable accessible={false} tabIndex={-1} onLongPress={onLongPress}>
      {children}
    </Pressable>
  ) : (
    children
  );

const AuthLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  content: { flexGrow: 1 },
  column: {
    width: "100%",
    maxWidth: { S_0: 480, XXL_1024: 640 },
    alignSelf: "center",
    paddingHorizontal: { S_0: 24, M_390: 32 },
    paddingBottom: 20,
  },
  wideColumn: { maxWidth: { S_0: 480, L_744: 690, XXL_1024: 900 } },
  // On phones, forms start at the top, where the keyboard doesn't cover them.
  growing: { flexGrow: 1, justifyContent: { S_0: "flex-start", L_744: "center" } },
  title: {
    color: colors.text,
    fontSize: { S_0: 24, L_744: 28, XXL_1024: 34 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
    marginTop: 8,
    marginBottom: 20,
  },
  description: {
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
    marginTop: -8,
    marginBottom: 20,
  },
  footer: {
    width: { S_0: 256, L_744: 320, XXL_1024: 400 },
    maxWidth: "100%",
    alignSelf: "center",
    alignItems: "center",
    marginTop: 16,
  },
}));
