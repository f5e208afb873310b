import { useEffect } from "react";
import { View } from "react-native";
import { ProgressStore } from "@/core/stores/ProgressStore";
import { RatingStore } from "@/core/stores/RatingStore";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { EntityCell } from "@/scenes/shared/cells/EntityCell";
import { ListCell } from "@/scenes/shared/cells/ListCell";
import { Section } from "@/scenes/shared/lists/Section";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { ITEMS } from "../ITEMS";

const PROGRESS = {
  "content-1": { learned: 35, strength: 35 },
  "content-2": { learned: 100, strength: 40 },
  "flashcard-1001": { learned: 100, strength: 100 },
};

export const Items = () => {
  useEffect(() => {
    ProgressStore.getState().setProgress(PROGRESS);
    SystemFlashcardsStore.getState().setData({ vocabCount: 120 });
    const rating = { id: 1, type: "content", entityId: 1, comment: null, rated: 0 };
    RatingStore.getState().setRating({ "content-1": { ...rating, average: 3.2, count: 18 } });
  }, []);

  return (
    <GallerySection title="Items">
      <Section title="A section" entities={ITEMS} count={12} onSeeAll={() => {}} />
      <View>
        {ITEMS.map((entity) => (
          <ListCell key={entity.getTag()} entity={entity} />
        ))}
        <Caption text="Rows of a list" />
      </View>
      <View style={{ gap: 14 }}>
        {ITEMS.map((entity) => (
          <EntityCell key={entity.getTag()} entity={entity} />
        ))}
        <Caption text="Items of a course" />
      </View>
    </GallerySection>
  );
};
