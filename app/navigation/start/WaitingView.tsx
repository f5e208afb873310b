import { useEffect, useState } from "react";
import { ActivityIndicator, Text, View } from "react-native";
import { attempt } from "@/core/logging/attempt";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { sqlite } from "@/platform/sqlite";
import { timers } from "@/platform/timers";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";

/** Usually all is there within a moment. Who waits longer wants to know why. */
const PATIENCE = 1000;

const WaitingViewStyles = createStyleSheet(({ colors, fonts }) => ({
  reason: {
    maxWidth: { S_0: 280, L_744: 370, XXL_1024: 480 },
    marginTop: 20,
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
}));

export const WaitingView = () => {
  const { centeredLoader } = useStyles(RootNavigationStyles);
  const { reason } = useStyles(WaitingViewStyles);
  const { colors } = useTheme();
  const [isOpenElsewhere, setIsOpenElsewhere] = useState(false);

  useEffect(() => {
    const look = async () => setIsOpenElsewhere(await sqlite.isHeldElsewhere());
    const timer = timers.after(PATIENCE, () => void attempt("Looking for other windows", look));
    return () => timers.cancel(timer);
  }, []);

  return (
    <View style={centeredLoader}>
      <ActivityIndicator aria-label={_("Loading")} size="large" color={colors.primarySupport} />
      {isOpenElsewhere && (
        <Text role="alert" style={reason}>
          {_("Qolvera is open in another window. Close that one to go on here.")}
        </Text>
      )}
    </View>
  );
};
