/*
 * Builds the buttons of the header bars. The edit, filter and settings buttons pass their label,
 * icon and action to `BarButton`, which adds the touch handling and the header styles. The back
 * arrow goes through `ButtonBack` instead, which has its own container style from the same sheet.
 * Actions either call a store, as for editing, or go to a page through the navigator.
 */
import type { ComponentType } from "react";
import type { ColorValue, StyleProp, ViewStyle } from "react-native";
import { useStore } from "zustand";
import { PAGES } from "@/core/routes/PAGES";
import { ContentFilterProgress, FilterSettingType } from "@/core/shared/contentFilters";
import { ExploreFilterStore, type ExploreFilters } from "@/core/stores/ExploreFilterStore";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { Touchable } from "@/core/ui/buttons/Touchable";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { QVSvgEdit } from "@/core/ui/icons/QVSvgEdit";
import { QVSvgFilter } from "@/core/ui/icons/QVSvgFilter";
import { QVSvgSettings } from "@/core/ui/icons/QVSvgSettings";
import { useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useAppNavigator } from "../navigation/useAppNavigator";
import { RootNavigationStyles } from "./RootNavigationStyles";

interface BarButtonProps {
  /** The label for screen readers. */
  name: string;
  Icon: ComponentType<IconProps>;
  color?: ColorValue;
  onPress: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * `presses` holds `onPress` and, if given, `onLongPress`. The caller's `style` comes last, so it
 * wins over the header style where both set the same property.
 */
export const BarButton = ({ name, Icon, color, style, ...presses }: BarButtonProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <Touchable {...presses} role="button" aria-label={name} style={[styles.headerItem, style]}>
      <Icon style={styles.headerItemIcon} color={color ?? styles.headerItem.color} />
    </Touchable>
  );
};

export const BarButtonEdit = () => {
  const toggleEditing = useStore(ListEditingStore, (state) => state.toggleEditing);
  return <BarButton name={_("Edit")} Icon={QVSvgEdit} onPress={toggleEditing} />;
};

interface BarButtonFilterProps {
  /** The filters that are available. Without any, the button isn't shown. */
  config: readonly FilterSettingType[];
}

/**
 * Whether a filter hides any items. Topics and formats are missing because they only put their
 * items first.
 */
const IS_HIDING: Partial<Record<FilterSettingType, (filters: ExploreFilters) => boolean>> = {
  // An empty list means that no difficulty was chosen, so nothing is hidden.
  [FilterSettingType.DIFFICULTY]: ({ difficulty }) => difficulty.length > 0,
  [FilterSettingType.PROGRESS]: ({ progress }) => progress !== ContentFilterProgress.ALL,
};

/**
 * Opens the filters. The button is colored while a filter hides items, because filters are still
 * active after a restart, when the learner may have forgotten them.
 */
export const BarButtonFilter = ({ config }: BarButtonFilterProps) => {
  const { colors } = useTheme();
  const navigator = useAppNavigator();
  // Only the types in `config` count: a stored difficulty doesn't color the button on a page that
  // offers just topics. Types without an entry in `IS_HIDING` give undefined, which `some` treats
  // as false. Since the selector returns a boolean, a change of the filters causes a render here
  // only if the answer flips.
  const isHiding = useStore(ExploreFilterStore, ({ filters }) =>
    config.some((type) => IS_HIDING[type]?.(filters)),
  );
  // Has to stay below the hooks, because React needs the same hooks in each render, even if
  // `config` becomes empty later.
  if (config.length === 0) return null;

  return (
    <BarButton
      name={_("Filter")}
      Icon={QVSvgFilter}
      color={isHiding ? colors.primary : colors.text}
      onPress={() => navigator.go(PAGES.MODAL.CONTENT_FILTER, { filters: config })}
    />
  );
};

interface BarButtonSettingsProps {
  /**
   * Left out, a long press has no action of its own.
   */
  onLongPress?: () => void;
}

export const BarButtonSettings = ({ onLongPress }: BarButtonSettingsProps) => {
  const styles = useStyles(RootNavigationStyles);
  const navigator = useAppNavigator();
  return (
    <BarButton
      name={_("Settings")}
      Icon={QVSvgSettings}
      style={styles.headerItemRight}
      onPress={() => navigator.go(PAGES.SETTINGS.STACK)}
      onLongPress={onLongPress}
    />
  );
};

interface BarButtonBackProps {
  /** Called instead of going back. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The default is wrapped in a function so that `back` is called without the press event as an
 * argument.
 */
export const BarButtonBack = ({ onPress, style }: BarButtonBackProps) => {
  const navigator = useAppNavigator();
  return <ButtonBack style={style} onPress={onPress ?? (() => navigator.back())} />;
};

interface ButtonBackProps {
  color?: ColorValue;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Knows nothing of navigation: without `onPress` the arrow is drawn, but a press has no effect.
 * `BarButtonBack` is the variant that goes back by default.
 */
export const ButtonBack = ({ color, onPress, style }: ButtonBackProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <Touchable
      role="button"
      aria-label={_("Back")}
      onPress={onPress}
      style={[styles.backButtonContainer, style]}
    >
      <QVSvgArrow
        direction="left"
        color={color ?? styles.headerItem.color}
        style={styles.headerBack}
      />
    </Touchable>
  );
};
