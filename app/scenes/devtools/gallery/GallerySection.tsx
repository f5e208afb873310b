import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { GalleryStyles } from "./GalleryStyles";

export const GallerySection = (props: { title: string; children: ReactNode }) => {
  const styles = useStyles(GalleryStyles);
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {props.title}
      </Text>
      {props.children}
    </View>
  );
};
