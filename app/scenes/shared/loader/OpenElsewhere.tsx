import { useEffect, useState } from "react";
import { Text } from "react-native";
import { attempt } from "@/core/logging/attempt";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { sqlite } from "@/platform/sqlite";
import { timers } from "@/platform/timers";

/**
 * How often to check for another open window, in milliseconds. The first check also waits, so that
 * short delays show no message.
 */
const PAUSE = 1000;

const OpenElsewhereStyles = createStyleSheet(({ colors, fonts }) => ({
  reason: {
    maxWidth: { S_0: 280, L_744: 370, XXL_1024: 480 },
    marginTop: 20,
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
}));

/**
 * Tells the learner if another browser window has the database open, because this one has to wait.
 */
export const OpenElsewhere = () => {
  const { reason } = useStyles(OpenElsewhereStyles);
  const [isOpenElsewhere, setIsOpenElsewhere] = useState(false);

  useEffect(() => {
    const look = async () => setIsOpenElsewhere(await sqlite.isHeldElsewhere());
    const timer = timers.every(PAUSE, () => void attempt("Looking for other windows", look));
    return () => timers.cancel(timer);
  }, []);

  return (
    isOpenElsewhere && (
      <Text role="alert" style={reason}>
        {_("Qolvera is already open in another window. Close that window to continue here.")}
      </Text>
    )
  );
};
