import { Text, View } from "react-native";
import { useStore } from "zustand";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

export const UserInfoSection = ({ bestStreak }: { bestStreak: number }) => {
  const styles = useStyles(UserInfoStyles);
  const { id, name } = useStore(CurrentUserStore);
  return (
    <View style={styles.row}>
      <UserPoster
        userId={id}
        imageStyle={styles.avatar}
        placeholderColor={styles.avatar.backgroundColor}
      />
      <View style={styles.column}>
        <Text numberOfLines={2} role="heading" style={styles.name}>
          {name}
        </Text>
        <View style={styles.label}>
          <Text style={styles.days}>{bestStreak}</Text>
        </View>
        <Text style={styles.title}>{_("Best streak")}</Text>
      </View>
    </View>
  );
};

const UserInfoStyles = createStyleSheet(({ colors, fonts }) => ({
  row: { flexDirection: "row", alignItems: "center" },
  avatar: {
    width: { S_0: 104, L_744: 140, XXL_1024: 168 },
    height: { S_0: 104, L_744: 140, XXL_1024: 168 },
    borderRadius: 84,
    backgroundColor: colors.lightGray,
  },
  column: { flex: 1, alignItems: "flex-start", marginLeft: { S_0: 20, L_744: 32 } },
  name: { color: colors.text, fontSize: fonts.size.xxl, fontWeight: fonts.weight.bold },
  label: {
    minWidth: { S_0: 44, L_744: 56, XXL_1024: 68 },
    marginTop: { S_0: 10, L_744: 14 },
    paddingHorizontal: { S_0: 12, L_744: 16 },
    paddingVertical: { S_0: 3, L_744: 5 },
    borderRadius: { S_0: 10, L_744: 14 },
    borderWidth: 2,
    borderColor: colors.primaryDarken,
    alignItems: "center",
    backgroundColor: colors.primary,
  },
  days: { color: "#fff", fontSize: fonts.size.xl, fontWeight: fonts.weight.bold },
  title: { marginTop: 4, color: colors.textSecondary, fontSize: fonts.size.m },
}));
