/*
 * Draws the flag again above the blurred page, with a margin around it, as a button that closes
 * the menu.
 */
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { FLAG_GAP, LanguagesListStyles } from "./LanguagesListStyles";

interface TargetFlagProps {
  language: Language;
  layout: ScreenFrame | undefined;
  onFlagTap: () => void;
}

/**
 * Used when the flag's position is unknown: the icon then has no size.
 */
const NOWHERE: ScreenFrame = { x: 0, y: 0, width: 0, height: 0 };

/**
 * A copy of the tapped flag, placed exactly on top of it, so that it isn't dimmed with the page.
 */
export const TargetFlag = ({ language, layout = NOWHERE, onFlagTap }: TargetFlagProps) => {
  const styles = useStyles(LanguagesListStyles);
  const gap = useBreakpointValue(FLAG_GAP);
  const { x, y, width, height } = layout;
  // Grows the flag's frame by one gap on each side; the icon is moved back by the same gap. For a
  // flag at x 300 with width 36 and a gap of 10, the frame starts at 290 and is 56 wide, and the
  // icon lands on 300 again.
  const frame = {
    left: x - gap,
    top: y - gap,
    width: width + 2 * gap,
    height: height + 2 * gap,
  };

  return (
    <Touchable
      role="button"
      aria-label={_("Close")}
      onPress={onFlagTap}
      style={[styles.targetFlag, frame]}
    >
      <FlagIcon
        code={language.active}
        style={[styles.targetFlagIcon, { left: gap, top: gap, width, height }]}
      />
    </Touchable>
  );
};
