import { View } from "react-native";
import { Poster } from "@/core/ui/pictures/Poster";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { EntityPosterProps } from "./EntityPoster";
import { ContentIcon } from "./EntityUI";

interface EntityPictureProps extends Omit<EntityPosterProps, "type" | "language"> {
  /** Undefined until the URL is known. */
  url?: string;
}

/** The picture of an item, or an icon if it can't be loaded. Children are rendered on top. */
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
