import { useState } from "react";
import { AlertStore } from "@/core/stores/AlertStore";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";

export const Alerts = () => {
  const [answer, setAnswer] = useState("none");
  const { show } = AlertStore.getState();
  const ask = () =>
    show({
      title: "Quit",
      text: "Are you sure you want to quit? All progress will be saved.",
      buttons: [
        { text: "Quit", onPress: () => setAnswer("Quit") },
        { text: "Cancel", style: "cancel", onPress: () => setAnswer("Cancel") },
      ],
    });
  const tell = () => show({ title: "Qolvera", text: "Your password has been changed." });

  return (
    <GallerySection title="Alerts">
      <RoundedButton title="Tell" onPress={tell} outlined />
      <RoundedButton title="Ask" onPress={ask} outlined />
      <Caption text={`Last answer: ${answer}`} />
    </GallerySection>
  );
};
