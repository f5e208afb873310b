import { useState } from "react";
import { View } from "react-native";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { Header } from "@/core/ui/headers/Header";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";

const STEPS = 7;
const nothing = () => undefined;

export const Headers = () => {
  const styles = useStyles(GalleryStyles);
  const [step, setStep] = useState(3);

  return (
    <GallerySection title="Headers">
      <View style={styles.framed}>
        <NavigationHeader useSafeArea={false} leftButton={{ onPress: nothing }} showLine />
        <NavigationHeader
          useSafeArea={false}
          title="Settings"
          leftButton={{ onPress: nothing }}
          rightButton={{ onPress: nothing }}
          showLine
        />
        <NavigationHeader useSafeArea={false} title="Title alone" leftButton={null} showLine />
        <NavigationHeader
          useSafeArea={false}
          title="Rate this video and tell us why"
          leftButton={{ component: <LinkButton title="Close" onPress={nothing} /> }}
          rightButton={{ component: <LinkButton title="Send" onPress={nothing} disabled /> }}
        />
      </View>
      <Header steps={STEPS} currentStep={step} onBackButtonAction={() => setStep(step - 1)} />
      <LinkButton title="Next step" onPress={() => setStep(step + 1)} disabled={step === STEPS} />
    </GallerySection>
  );
};
