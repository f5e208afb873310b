/*
 * Draws the user's picture centred on a round image that fills a square of `size`. The round image
 * is laid out absolutely, so it takes no room in the layout and the picture is drawn over it. With
 * a size of 40 and the default scale, the picture is 26 wide and high.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { UserPoster } from "@/core/ui/pictures/UserPoster";
import type { Language } from "@/i18n/Language";

interface UserPosterWithShellProps {
  language: Language;
  size: number;
  /** The share of the size that the picture takes. */
  scale?: number;
  userId: number;
}

/** The user's picture on a round ground. */
export const UserPosterWithShell = ({
  language,
  size,
  scale = 0.65,
  userId,
}: UserPosterWithShellProps) => (
  <View style={{ width: size, height: size, alignItems: "center", justifyContent: "center" }}>
    <Image
      source={IMAGE_ASSETS.BG_USER_CIRCLE}
      style={[StyleSheet.absoluteFill, { borderRadius: size }]}
    />
    <UserPoster
      userId={userId}
      language={language}
      imageStyle={{ width: size * scale, height: size * scale, borderRadius: size }}
    />
  </View>
);
