import { Image, ImageBackground } from "expo-image";
import { useState } from "react";
import { Text, View } from "react-native";
import { alertOnError } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { withLoader } from "@/core/navigator/withLoader";
import { LogTag } from "@/core/shared/LogTag";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgCheck } from "@/core/ui/icons/QVSvgCheck";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { FreezeManager } from "@/learning/dailyGoal/FreezeManager";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

/** Sells a streak freeze for points. It saves the streak when the learner misses the daily goal. */
export const FreezeSection = ({ isActive }: { isActive: boolean }) => {
  const styles = useStyles(FreezeStyles);
  const navigator = useAppNavigator();
  const [manager] = useState(() => new FreezeManager());

  const proceedFreezeActivation = async () => {
    if (manager.isActive()) return;
    if (!manager.isCanUseFreeze()) {
      const advice = _("Collect more points by watching videos/audios or doing quizzes!");
      return QVAlert.show(advice, _("Not enough points yet"));
    }
    const purchase = withLoader(navigator, () => manager.buyFreeze());
    await alertOnError(purchase, [LogTag.DAILY_GOAL]);
  };

  const onFreezeButtonPress = () =>
    new QVAlert(_("Activate Streak Freeze")).showWithButtons(
      _("Do you want to activate Streak Freeze for {0} points?", manager.getPrice()),
      [
        { text: _("Cancel"), style: "cancel" },
        { text: _("Activate"), onPress: () => void proceedFreezeActivation() },
      ],
    );

  return (
    <View style={styles.panel}>
      <ImageBackground
        source={IMAGE_ASSETS.ICO_ICE}
        aria-hidden
        contentFit="contain"
        style={styles.ice}
      >
        {/* One word per line, so that long words get smaller instead of wrapping. */}
        {_("Streak Freeze")
          .split(" ")
          .map((word) => (
            <FittedText key={word} text={word} style={styles.iceTitle} />
          ))}
      </ImageBackground>
      <View style={styles.offer}>
        {isActive ? (
          <View style={[styles.button, styles.active]}>
            <QVSvgCheck style={styles.check} />
            <FittedText text={_("Active")} style={styles.activeTitle} />
          </View>
        ) : (
          <Touchable
            role="button"
            onPress={onFreezeButtonPress}
            style={[styles.button, styles.buy]}
          >
            <Text style={styles.buyTitle}>{_("Activate for ")}</Text>
            <View style={styles.price}>
              <Image source={IMAGE_ASSETS.ICO_COINS} aria-hidden style={styles.coins} />
              <Text style={styles.buyTitle}>{manager.getPrice()}</Text>
            </View>
          </Touchable>
        )}
        <Text style={styles.text}>
          {_(
            "Activate Streak Freeze now to save your streak if you do not meet your daily goal in the future. Activated Streak Freeze will be applied automatically the next day after you miss studying.",
          )}
        </Text>
      </View>
    </View>
  );
};

const FreezeStyles = createStyleSheet(({ colors, fonts }) => ({
  panel: { flexDirection: "row", alignItems: "flex-start", gap: { S_0: 16, L_744: 28 } },
  ice: {
    width: { S_0: 104, L_744: 150, XXL_1024: 180 },
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingLeft: { S_0: 12, L_744: 16, XXL_1024: 20 },
    paddingRight: { S_0: 22, L_744: 32, XXL_1024: 38 },
  },
  iceTitle: {
    color: "#fff",
    fontSize: fonts.size.s,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
    textTransform: "uppercase",
  },
  offer: { flex: 1 },
  button: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "center",
    alignItems: "center",
    justifyContent: "center",
    minHeight: { S_0: 48, L_744: 56, XXL_1024: 68 },
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderWidth: 2,
    borderRadius: 12,
  },
  buy: { borderColor: colors.primary, backgroundColor: colors.primary },
  buyTitle: {
    color: "#fff",
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  price: { flexDirection: "row", alignItems: "center" },
  coins: { width: { S_0: 22, L_744: 30, XXL_1024: 36 }, aspectRatio: 1, marginHorizontal: 6 },
  active: { borderColor: colors.success },
  check: { width: { S_0: 18, L_744: 24 }, marginRight: 8, color: colors.success },
  activeTitle: {
    color: colors.successSupport,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
  text: { marginTop: 10, color: colors.textSecondary, fontSize: fonts.size.s },
}));
