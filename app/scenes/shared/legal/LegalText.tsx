/*
 * Provides the text components from which the legal pages are built. They share one style sheet,
 * which each component reads through a hook while it renders. Spacing comes from bottom margins,
 * and list items have none, so a list relies on the paragraphs around it.
 */
import type { ReactNode } from "react";
import { Linking, type StyleProp, Text, type TextStyle } from "react-native";
import { inBackground } from "@/api/inBackground";
import { linkTo } from "@/core/ui/text/linkTo";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface Content {
  children?: ReactNode;
}

export const Title = ({ children }: Content) => (
  <Text role="heading" aria-level={1} style={useStyles(LegalTextStyles).title}>
    {children}
  </Text>
);

export const Header = ({ children }: Content) => (
  <Text role="heading" aria-level={2} style={useStyles(LegalTextStyles).header}>
    {children}
  </Text>
);

interface ParagraphProps extends Content {
  style?: StyleProp<TextStyle>;
  /** Removes the space below the paragraph, for example before a list. */
  isNonBottomSpacing?: boolean;
}

/**
 * `withoutSpace` comes last in the style array, so it wins even over a bottom margin in `style`.
 */
export const P = ({ children, style, isNonBottomSpacing = false }: ParagraphProps) => {
  const styles = useStyles(LegalTextStyles);
  return (
    <Text style={[styles.paragraph, style, isNonBottomSpacing && styles.withoutSpace]}>
      {children}
    </Text>
  );
};

/**
 * Sets only the weight. Size and color are inherited from the surrounding text, so use it inside a
 * `P`.
 */
export const B = ({ children }: Content) => (
  <Text style={useStyles(LegalTextStyles).bold}>{children}</Text>
);

/** A list item. Its text includes the bullet or number. Put an empty `P` after the last item. */
export const Li = ({ children }: Content) => (
  <Text style={useStyles(LegalTextStyles).item}>{children}</Text>
);

interface LinkProps {
  url?: string;
  /** Shown instead of the URL. */
  text?: string;
  /** Called instead of opening the URL. */
  onPress?: () => void;
  /** Shows the text, but makes it impossible to press. */
  disabled?: boolean;
  style?: StyleProp<TextStyle>;
}

/**
 * Without `text`, the URL itself is shown, including a prefix such as "mailto:".
 */
export const Link = ({ url, text = url, onPress, disabled = false, style }: LinkProps) => {
  const styles = useStyles(LegalTextStyles);
  // `onPress` wins over `url`. If both are missing, `open` is falsy and the spread below adds no
  // props, which leaves underlined text that can't be pressed. `openURL` returns a promise, which
  // is handed to `inBackground` because a press handler has nobody to await it.
  const open = onPress ?? (url && (() => inBackground(Linking.openURL(url))));
  return (
    <Text style={[styles.link, style]} {...(!disabled && open && linkTo(open))}>
      {text}
    </Text>
  );
};

/**
 * Shared by headers, paragraphs, list items and links, so that a link has the same size as the
 * sentence around it.
 */
const TEXT_SIZE = { S_0: 14, L_744: 17, XXL_1024: 20 };
const SPACE = { S_0: 18, L_744: 22, XXL_1024: 26 };

const LegalTextStyles = createStyleSheet(({ colors, fonts }) => ({
  title: {
    color: colors.text,
    fontSize: { S_0: 22, L_744: 26, XXL_1024: 31 },
    fontWeight: fonts.weight.bold,
    textAlign: "center",
    marginBottom: { S_0: 50, L_744: 60, XXL_1024: 72 },
  },
  header: {
    color: colors.text,
    fontSize: TEXT_SIZE,
    fontWeight: fonts.weight.bold,
    marginBottom: SPACE,
  },
  paragraph: { color: colors.text, fontSize: TEXT_SIZE, marginBottom: SPACE },
  withoutSpace: { marginBottom: 0 },
  bold: { fontWeight: fonts.weight.bold },
  item: { color: colors.text, fontSize: TEXT_SIZE, marginLeft: 20 },
  link: { color: colors.primary, fontSize: TEXT_SIZE, textDecorationLine: "underline" },
}));
