import { createStyleSheet } from "@/core/ui/theme";

export const LoginScreenStyles = createStyleSheet(({ colors, fonts }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  layout: { flex: 1, maxWidth: { S_0: 480, L_744: 560, XXL_1024: 700 } },
  title: { marginTop: { S_0: 0, L_744: 120, XXL_1024: 150 }, marginBottom: 24 },
  /** On a phone lying down there is room for the fields alone. */
  titleOnTop: { marginTop: 0 },
  scroll: { flex: 1 },
  fields: { gap: 16 },
  link: {
    alignSelf: "flex-end",
    minHeight: 48,
    justifyContent: "center",
  },
  linkText: { color: colors.primary, fontSize: fonts.size.l },
  error: { color: colors.error },
  button: { marginTop: 8, marginBottom: 24 },
}));
