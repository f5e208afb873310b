/*
 * Collects the styles of the welcome page, with sizes that grow with the breakpoints.
 */
import { createStyleSheet } from "@/core/ui/theme";

/**
 * Used for the column's maximum and the picture's width, so that both change at the same
 * breakpoints. At 350, the picture is 350 / 1.56, or about 224, high.
 */
const COLUMN_WIDTH = { S_0: 300, M_390: 350, L_744: 470, XXL_1024: 650 };
const LOGO_SIZE = { S_0: 175, L_744: 200, XXL_1024: 320 };

export const WelcomePageStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  background: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  safeArea: { flex: 1 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingVertical: 12 },
  column: { maxWidth: COLUMN_WIDTH, alignItems: "center", gap: 12 },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE },
  picture: { width: COLUMN_WIDTH, aspectRatio: 1.56 },
  title: {
    color: colors.text,
    fontSize: { S_0: 24, XXL_1024: 34 },
    fontWeight: fonts.weight.bold,
    textAlign: "center",
    marginVertical: 8,
  },
  button: { width: { S_0: 280, M_390: 320, L_744: 430, XXL_1024: 580 } },
}));
