import { memo } from "react";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgBlocks } from "@/core/ui/icons/QVSvgBlocks";
import { QVSvgKeyboard } from "@/core/ui/icons/QVSvgKeyboard";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface QuizSwitchInputButtonProps {
  isUseBlocks: boolean;
  locked: boolean;
  onPress: () => void;
}

/** Switches between letters to tap and the device's keyboard. */
export const QuizSwitchInputButton = memo((props: QuizSwitchInputButtonProps) => {
  const { isUseBlocks, locked, onPress } = props;
  const styles = useStyles(QuizSwitchInputButtonStyles);
  const Icon = isUseBlocks ? QVSvgKeyboard : QVSvgBlocks;
  return (
    <Touchable
      role="button"
      disabled={locked}
      onPress={onPress}
      style={[styles.button, locked && styles.locked]}
    >
      <Icon style={styles.icon} />
      <FittedText text={isUseBlocks ? _("Use Keyboard") : _("Use Blocks")} style={styles.title} />
    </Touchable>
  );
});

const QuizSwitchInputButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  button: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 14,
  },
  locked: { opacity: 0.4 },
  icon: { width: { S_0: 24, L_744: 30 }, color: colors.primarySupport },
  title: { color: colors.primarySupport, fontSize: fonts.size.l },
}));
