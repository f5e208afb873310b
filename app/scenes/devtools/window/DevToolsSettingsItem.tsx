/*
 * Draws one row of the developer settings: the title on the left, with a help button if the item
 * has a description, and on the right a control chosen by the kind of the item. Presses and
 * submitted text leave through the item's optional onChange, so whoever supplies the item must
 * store the result and pass a changed item back.
 */
import { Pressable, Text, TextInput, View } from "react-native";
import { QVAlert } from "@/api/QVAlert";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { DevToolSettingItemKind } from "@/core/shared/DevToolSettingItemKind";
import { QVSvgChevron } from "@/core/ui/icons/QVSvgChevron";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { DevToolsSettingsItemData } from "@/devtools/DevToolsSettingsItemData";
import { Toggler } from "./Toggler";

interface DevToolsSettingsItemProps {
  item: DevToolsSettingsItemData;
}

export const DevToolsSettingsItem = ({ item }: DevToolsSettingsItemProps) => {
  // Only an undefined description hides the help button. A press on it shows the description in an
  // alert.
  const { title, description } = item;
  const styles = useStyles(DevToolsSettingsItemStyles);
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        {description !== undefined && (
          <Pressable
            role="button"
            aria-label={`Help: ${title}`}
            onPress={() => QVAlert.show(description, "Dev Tools")}
            style={styles.help}
          >
            <Text style={styles.helpText}>[?] </Text>
          </Pressable>
        )}
        <Text style={styles.title}>{title}</Text>
      </View>
      <Control item={item} />
    </View>
  );
};

const Control = ({ item }: DevToolsSettingsItemProps) => {
  const styles = useStyles(DevToolsSettingsItemStyles);
  // The theme colour is read here because Toggler takes its colour as a prop and would otherwise
  // use its own default, green.
  const { colors } = useTheme();

  // Any kind without a case of its own ends up as a switch, so a new kind that needs another
  // control must get a case here.
  switch (item.kind) {
    // A link has no value to report, so onChange gets a constant true that just means "pressed". A
    // link whose enabled is false or undefined can't be pressed and is drawn in the disabled
    // colour.
    case DevToolSettingItemKind.LINK:
      return (
        <Pressable
          role="button"
          aria-label={item.title}
          disabled={!item.enabled}
          onPress={() => item.onChange?.(true)}
          style={styles.touchArea}
        >
          <View style={[styles.link, !item.enabled && styles.linkDisabled]}>
            <QVSvgChevron isThick size={14} color="#fff" />
          </View>
        </Pressable>
      );
    // Read-only. The box has a fixed width, so a long value is cut to one line.
    case DevToolSettingItemKind.TEXT:
      return (
        <Text numberOfLines={1} style={[styles.box, styles.text]}>
          {item.value}
        </Text>
      );
    // The input is uncontrolled: item.value only fills it when it mounts, and later changes of the
    // value don't replace the text. onChange runs on submit, not at each keystroke, so text that
    // is typed but not submitted isn't reported.
    case DevToolSettingItemKind.TEXTFIELD:
      return (
        <TextInput
          aria-label={item.title}
          defaultValue={item.value}
          onSubmitEditing={({ nativeEvent }) => item.onChange?.(nativeEvent.text)}
          style={[styles.box, styles.text, styles.field]}
        />
      );
    default:
      return (
        <Toggler
          name={item.title}
          value={item.enabled}
          color={colors.primary}
          touchRespondMethod={() => HapticAction.go(HapticType.LIGHT)}
          onChange={item.onChange}
        />
      );
  }
};

/**
 * The visible link is only 24 high, so touchArea puts a pressable area of at least 48 around it.
 * The help button is at least 48 wide, but with its margin of -16 the title starts 32 from the
 * button's left edge.
 */
const DevToolsSettingsItemStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    minHeight: 52,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
  },
  label: { flexShrink: 1, maxWidth: "80%", flexDirection: "row", alignItems: "center" },
  // Wide enough to press easily. The negative margin keeps the title close to the "[?]".
  help: { minWidth: 48, minHeight: 48, marginRight: -16, justifyContent: "center" },
  helpText: { color: colors.primary, fontSize: 15, fontWeight: fonts.weight.bold },
  title: { flexShrink: 1, color: colors.text, fontSize: 15 },
  touchArea: { minHeight: 48, justifyContent: "center" },
  link: {
    width: 50,
    height: 24,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.primary,
  },
  linkDisabled: { backgroundColor: colors.backgroundDisabled },
  box: {
    width: 80,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.gray50,
  },
  text: { color: colors.text, fontSize: 15, textAlign: "right" },
  field: { minHeight: 48 },
}));
