/*
 * Loads the poster of a word from a URL built from its definition id, and renders nothing for an
 * id of 0 or for one whose picture failed to load.
 */
import { useState } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { DefaultApiUrlBuilder } from "@/api/DefaultApiUrlBuilder";
import { Poster } from "@/core/ui/pictures/Poster";
import { useTheme } from "@/core/ui/theme";

interface DefinitionPosterProps {
  definitionId: number;
  style?: StyleProp<ViewStyle>;
}

const addressOf = (id: number) =>
  new DefaultApiUrlBuilder("get-poster")
    .setPoint(ApiUrlPoint.FREE)
    .setParams({ id, type: "definitions-images", "size-type": "iphone-big" })
    .toString();

/** The picture of a word. Renders nothing if the word has none. */
export const DefinitionPoster = ({ definitionId, style }: DefinitionPosterProps) => {
  const { colors } = useTheme();
  // Keeps the id that failed instead of a flag, so that another word gets its own attempt: after 7
  // has failed, 8 is still tried without resetting anything.
  const [missingId, setMissingId] = useState<number>();
  if (!definitionId || missingId === definitionId) return null;
  return (
    <Poster
      url={addressOf(definitionId)}
      placeholderColor={colors.progressBackground}
      onError={() => setMissingId(definitionId)}
      style={style}
    />
  );
};
