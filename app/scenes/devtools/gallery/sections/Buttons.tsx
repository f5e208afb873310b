import { useState } from "react";
import { View } from "react-native";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { useStyles } from "@/core/ui/theme";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

export const Buttons = () => {
  const styles = useStyles(GalleryStyles);
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);

  return (
    <GallerySection title="Buttons">
      <RoundedButton title="Continue" onPress={press} />
      <RoundedButton title="With a shadow" onPress={press} useShadow />
      <RoundedButton title="Disabled" onPress={press} disabled />
      <RoundedButton title="Outlined" onPress={press} outlined />
      <RoundedButton title="Outlined, disabled" onPress={press} outlined disabled />
      <RoundedButton title="Sign up with email" onPress={press} icon={RBIconType.EMAIL} />
      <RoundedButton title="Add Language" onPress={press} icon={RBIconType.PLUS} outlined />
      <RoundedButton
        title="A title far too long for one line shrinks until the whole of it fits"
        onPress={press}
      />
      <View style={styles.row}>
        <LinkButton title="Done" onPress={press} />
        <LinkButton title="Disabled" onPress={press} disabled />
      </View>
      <Caption text={`Presses: ${presses}`} />
    </GallerySection>
  );
};
