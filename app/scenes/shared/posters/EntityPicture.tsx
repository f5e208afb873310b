import { View } from "react-native";
import { Poster } from "@/core/ui/pictures/Poster";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { EntityPosterProps } from "./EntityPoster";
import { ContentIcon } from "./EntityUI";

interface EntityPictureProps extends Omit<EntityPosterProps, "type" | "language"> {
  /** Empty as long as it isn't known. */
  url?: string;
}

/** The frame of a poster: the picture, what stands in for one that doesn't come, and the labels. */
export const EntityPicture = (props: EntityPictureProps) => {
  const { entity, url, shape, style, onLoadEnd } = props;
  const styles = useStyles(EntityPictureStyles);
  return (
    <Poster
      url={url}
      variant={shape}
      style={[styles.ground, style]}
      onLoadEnd={onLoadEnd}
      fallback={
        <View style={styles.fallback}>
          <ContentIcon entity={entity} style={styles.icon} />
        </View>
      }
    >
      {props.children}
    </Poster>
  );
};

const EntityPictureStyles = createStyleSheet(({ colors }) => ({
  ground: { backgroundColor: colors.progressBackground },
  fallback: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  icon: { width: "30%", opacity: 0.5 },
}));
