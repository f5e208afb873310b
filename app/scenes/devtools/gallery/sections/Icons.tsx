/// <reference types="expo/types/metro-require" />
import type { ComponentType } from "react";
import { View } from "react-native";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { useStyles } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

/** Finds all icons in the folder, so that new ones are shown automatically. */
const files = require.context("../../../../core/ui/icons", false, /QVSvg\w+\.tsx$/);

const icons = files.keys().map((file) => {
  const name = file.replace(/^\.\/|\.tsx$/g, "");
  return { name, Icon: files<Record<string, ComponentType<IconProps>>>(file)[name] };
});

export const Icons = () => {
  const styles = useStyles(GalleryStyles);
  return (
    <GallerySection title="Icons">
      <View style={styles.row}>
        {icons.map(({ name, Icon }) => (
          <View key={name} style={styles.iconCell}>
            {Icon && <Icon style={styles.icon} />}
            <Caption text={name.replace("QVSvg", "")} />
          </View>
        ))}
      </View>
    </GallerySection>
  );
};
