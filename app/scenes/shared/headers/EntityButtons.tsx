/*
 * Decides which buttons an item gets in a header and draws them. An `EntityInformer` made from the
 * item answers whether it can be downloaded, rated or added to a playlist, while the developer
 * button depends only on its handler. The download button starts its work itself; the other
 * presses go to the handlers of the caller. The rate button also follows the connection and the
 * item's rating in their stores.
 */
import type { ComponentType } from "react";
import { type ColorValue, Pressable } from "react-native";
import { useStore } from "zustand";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { RatingStore } from "@/core/stores/RatingStore";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { SVGCloudType } from "@/core/ui/icons/QVSvgCloud";
import { QVSvgDeveloper } from "@/core/ui/icons/QVSvgDeveloper";
import { QVSvgPlus } from "@/core/ui/icons/QVSvgPlus";
import { QVSvgStar } from "@/core/ui/icons/QVSvgStar";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import { ContentDownloadButton } from "../downloads/ContentDownloadButton";

export interface EntityButtonsProps {
  onRatePress: () => void;
  onAddToPress: () => void;
  /** Only set in developer mode. */
  onDeveloperPress?: () => void;
}

/**
 * The color of the star once the item is rated. It takes the place of the caller's `color` and is
 * the same in each theme.
 */
const RATED = "#FCDB3A";

/** The buttons for an item in the headers of its pages: download, rate and add to playlist. */
export const EntityButtons = (
  props: EntityButtonsProps & { entity: Entity; color: ColorValue },
) => {
  const { entity, color, onDeveloperPress } = props;
  const styles = useStyles(EntityButtonsStyles);
  const { colors } = useTheme();
  // The three checks are independent of each other, so an item may get any combination of these
  // buttons, or none.
  const informer = EntityInformer.create(entity);
  return (
    <>
      {informer.isCanBeDownloaded() && (
        <ContentDownloadButton
          entityTag={entity.getTag()}
          type={SVGCloudType.THICKER}
          color={color}
          completionView={<QVSvgCheckCircle color={colors.success} style={styles.icon} />}
        />
      )}
      {informer.isCanBeRated() && <RateButton {...props} onPress={props.onRatePress} />}
      {informer.isCanBeAddedToPlaylist() && (
        <EntityButton
          name={_("Add to playlist")}
          Icon={QVSvgPlus}
          color={color}
          onPress={props.onAddToPress}
        />
      )}
      {onDeveloperPress && (
        <EntityButton
          name="Quiz of developers"
          Icon={QVSvgDeveloper}
          color={color}
          onPress={onDeveloperPress}
        />
      )}
    </>
  );
};

interface EntityButtonProps {
  name: string;
  Icon: ComponentType<IconProps>;
  color: ColorValue;
  onPress: () => void;
}

/**
 * `name` is only for screen readers; what is visible is the icon alone. The button has no disabled
 * state, unlike `RateButton`.
 */
export const EntityButton = ({ name, Icon, color, onPress }: EntityButtonProps) => {
  const styles = useStyles(EntityButtonsStyles);
  return (
    <Pressable role="button" aria-label={name} onPress={onPress} style={styles.button}>
      <Icon color={color} style={styles.icon} />
    </Pressable>
  );
};

/**
 * `EntityButtons` spreads all of its own props into this component, so it also receives handlers
 * that aren't declared here. `onPress` is set after the spread, from `onRatePress`.
 */
interface RateButtonProps {
  entity: Entity;
  color: ColorValue;
  onPress: () => void;
}

const RateButton = ({ entity, color, onPress }: RateButtonProps) => {
  const styles = useStyles(EntityButtonsStyles);
  const { colors } = useTheme();
  const isConnected = useStore(ConnectionStore, ({ connected }) => connected);
  // The ratings are looked up by `getTag(true)`, whereas the download button gets the result of
  // `getTag()`. Keep the argument, or the key may not match.
  const rating = useStore(RatingStore, (state) => state.rating[entity.getTag(true)]);
  // Without a rating this is NaN, and `NaN > 0` is false, so the item counts as unrated, just as
  // with 0. With 4, the label ends in "4 of 5 stars".
  const stars = Number(rating?.rated);
  const isRated = stars > 0;
  // Applies only while connected. Offline, the star is gray even for a rated item, but it stays
  // filled, so the learner can still see that there is a rating.
  const onlineColor = isRated ? RATED : color;
  return (
    <Pressable
      role="button"
      aria-label={isRated ? `${_("Rate")}, ${_("{0} of 5 stars", stars)}` : _("Rate")}
      disabled={!isConnected}
      onPress={onPress}
      style={styles.button}
    >
      <QVSvgStar
        isFilled={isRated}
        color={isConnected ? onlineColor : colors.gray40}
        style={[styles.icon, !isConnected && styles.disabled]}
      />
    </Pressable>
  );
};

/**
 * The touch area stays at 48 by 48 whichever icon width applies, so the icon can change without
 * making the button harder to hit.
 */
const EntityButtonsStyles = createStyleSheet(() => ({
  button: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  icon: { width: { S_0: 22, M_390: 25 } },
  disabled: { opacity: 0.5 },
}));
