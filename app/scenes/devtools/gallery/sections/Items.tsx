import { useEffect } from "react";
import { View } from "react-native";
import { ProgressStore } from "@/core/stores/ProgressStore";
import { RatingStore } from "@/core/stores/RatingStore";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityCell } from "@/scenes/shared/cells/EntityCell";
import { ListCell } from "@/scenes/shared/cells/ListCell";
import { Section } from "@/scenes/shared/lists/Section";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";

const media = { DURATION: "1:05", WORDS: 24, LESSONID: null };
const ITEMS = [
  ...EntityCreator.getListWithDatabaseData([
    { ...media, PK: 1, TYPE: "video", TITLE: "Begun, and hard", DIFFICULTY: 6 },
    { ...media, PK: 2, TYPE: "audio", TITLE: "To be reviewed, with a long title", DIFFICULTY: 3 },
    {
      PK: 1001,
      TYPE: "flashcard",
      TITLE: "A learned set",
      DIFFICULTY: 1,
      IS_OFFICIAL: 1,
      WORDS: 9,
    },
    { PK: -1, TYPE: "flashcard", TITLE: "An own set without a picture", IS_OFFICIAL: 0, WORDS: 1 },
  ]),
  EntityCreator.getVocabEntity(120),
];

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
