import { useState } from "react";
import { Text, View } from "react-native";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { useStyles } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

const TYPES = Object.values(LottieAnimationType).filter((type) => typeof type === "number");

export const Animations = () => {
  const styles = useStyles(GalleryStyles);
  const [isPlaying, setIsPlaying] = useState(true);

  return (
    <GallerySection title="Loader and animations">
      <View style={[styles.framed, styles.loaderFrame]}>
        <Text style={styles.text}>The loader lies over what waits.</Text>
        <QVLoader />
      </View>
      <LinkButton
        title={isPlaying ? "Stop all" : "Play all"}
        onPress={() => setIsPlaying(!isPlaying)}
      />
      <View style={styles.row}>
        {TYPES.map((type) => (
          <View key={type}>
            <LottieAnimation type={type} style={styles.animation} isPlaying={isPlaying} isLooped />
            <Caption text={LottieAnimationType[type]} />
          </View>
        ))}
      </View>
    </GallerySection>
  );
};
