/*
 * Looks up a bundled flag image by language code and draws it with rounded corners, hidden from
 * screen readers. An unknown code draws nothing.
 */
import { Image } from "expo-image";
import type { ImageStyle, StyleProp } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";

interface FlagIconProps {
  /** The two-letter code of the language that the learner is learning. */
  code: string;
  style?: StyleProp<ImageStyle>;
}

/**
 * The lookup is exact: "de" finds a flag, but "DE" and "de-AT" don't.
 */
const FLAGS: Readonly<Record<string, number>> = {
  de: IMAGE_ASSETS.FLAG_DE,
  en: IMAGE_ASSETS.FLAG_EN,
  es: IMAGE_ASSETS.FLAG_ES,
  fr: IMAGE_ASSETS.FLAG_FR,
  it: IMAGE_ASSETS.FLAG_IT,
  ja: IMAGE_ASSETS.FLAG_JA,
  ko: IMAGE_ASSETS.FLAG_KO,
  pt: IMAGE_ASSETS.FLAG_PT,
  ru: IMAGE_ASSETS.FLAG_RU,
  zh: IMAGE_ASSETS.FLAG_ZH,
};

/**
 * Comes before the caller's `style`, which can therefore override it.
 */
const ROUNDED: ImageStyle = { borderRadius: 6, overflow: "hidden" };

export const FlagIcon = ({ code, style }: FlagIconProps) =>
  FLAGS[code] === undefined ? null : (
    <Image source={FLAGS[code]} aria-hidden contentFit="contain" style={[ROUNDED, style]} />
  );
