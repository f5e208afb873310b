import { Image } from "expo-image";
import { useState } from "react";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { Card, CardCommentPosition, CardIconPosition } from "@/core/ui/cards/Card";
import { MarkedText } from "@/core/ui/text/MarkedText";
import { useStyles } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

export const Cards = () => {
  const styles = useStyles(GalleryStyles);
  const [pressed, setPressed] = useState("nothing");
  const flag = <Image source={IMAGE_ASSETS.FLAG_ES} style={{ width: 36, height: 26 }} />;

  return (
    <GallerySection title="Cards and marked texts">
      <Card value="Spanish" icon={flag} action={() => setPressed("Spanish")} />
      <Card
        value="Regular"
        comment="10 mins a day"
        icon={flag}
        iconPosition={CardIconPosition.RIGHT}
        action={() => setPressed("Regular")}
      />
      <Card
        value="Intermediate"
        comment="I can talk about everyday things and follow a slow conversation"
        commentPosition={CardCommentPosition.BOTTOM}
        icon={flag}
        isBigInfoTitle
        action={() => setPressed("Intermediate")}
      />
      <Card value="In the middle, not to be pressed" centeredTitle />
      <MarkedText
        text="By signing up you accept the terms of use and the privacy policy."
        phrases={["terms of use", "privacy policy"]}
        style={styles.text}
        onPhrasePress={setPressed}
      />
      <Caption text={`Pressed last: ${pressed}`} />
    </GallerySection>
  );
};
