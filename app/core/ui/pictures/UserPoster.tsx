import { type ColorValue, type StyleProp, View, type ViewStyle } from "react-native";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { DefaultApiUrlBuilder } from "@/api/DefaultApiUrlBuilder";
import { PosterType } from "@/core/shared/PosterType";
import type { Language } from "@/i18n/Language";
import { Poster } from "./Poster";

interface UserPosterProps {
  userId: number;
  /** The picture is loaded from the server of this language pair, by default the current one. */
  language?: Language;
  type?: PosterType;
  style?: StyleProp<ViewStyle>;
  /** Style of the picture itself: a square size and rounded corners. */
  imageStyle?: StyleProp<ViewStyle>;
  placeholderColor?: ColorValue;
}

const addressOf = ({ userId, language, type }: UserPosterProps) =>
  new DefaultApiUrlBuilder("get-poster", language)
    .setPoint(ApiUrlPoint.FREE)
    .setParams({
      id: userId,
      type: "user",
      "size-type": type === PosterType.big ? "ipad-big-square" : "iphone-big-square",
    })
    .toString();

export const UserPoster = (props: UserPosterProps) => (
  <View style={props.style}>
    <Poster
      url={addressOf(props)}
      style={props.imageStyle}
      placeholderColor={props.placeholderColor}
    />
  </View>
);
