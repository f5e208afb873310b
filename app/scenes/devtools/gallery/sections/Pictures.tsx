import { View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { Poster, QVPosterResizeMode } from "@/core/ui/pictures/Poster";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import { useStyles, useTheme } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

const SHAPES = [
  EmbedResponsiveStyles.SIZE_16_9,
  EmbedResponsiveStyles.SIZE_4_3,
  EmbedResponsiveStyles.SIZE_3_2,
  EmbedResponsiveStyles.DEFAULT,
];
const FITS = [
  QVPosterResizeMode.cover,
  QVPosterResizeMode.contain,
  QVPosterResizeMode.stretch,
  QVPosterResizeMode.center,
];

export const Pictures = () => {
  const styles = useStyles(GalleryStyles);
  const { colors } = useTheme();
  const poster = { url: IMAGE_ASSETS.SIGNUP_AFTERWORD_1, placeholderColor: colors.gray20 };

  return (
    <GallerySection title="Posters">
      <View style={styles.row}>
        {SHAPES.map((variant) => (
          <View key={variant}>
            <Poster {...poster} variant={variant} style={styles.poster} />
            <Caption text={EmbedResponsiveStyles[variant]} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        {FITS.map((resizeMode) => (
          <View key={resizeMode}>
            <Poster {...poster} resizeMode={resizeMode} style={styles.poster} />
            <Caption text={QVPosterResizeMode[resizeMode]} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        <Poster url="missing.png" placeholderColor={colors.gray20} style={styles.poster} />
        <Caption text="No picture there" />
      </View>
      <View style={styles.row}>
        <UserPoster userId={0} imageStyle={styles.userPoster} placeholderColor={colors.gray20} />
        <Caption text="The learner's picture" />
      </View>
    </GallerySection>
  );
};
