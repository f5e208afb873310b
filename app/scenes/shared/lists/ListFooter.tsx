import { useMemo } from "react";
import { useStore } from "zustand";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { ListCell } from "../cells/ListCell";
import { SuggestionFooterView } from "./SuggestionFooterView";

export enum ListFooterType {
  NONE,
  SUGGESTION,
  ALREADY_KNOWN_CELL,
}

/** An extra row for the list of words that the learner already knows. */
const AlreadyKnownCell = () => {
  const count = useStore(SystemFlashcardsStore, ({ data }) => data.alreadyKnownCount);
  const entity = useMemo(() => EntityCreator.getAlreadyKnownEntity(count), [count]);
  return <ListCell entity={entity} />;
};

const FOOTERS = {
  [ListFooterType.SUGGESTION]: SuggestionFooterView,
  [ListFooterType.ALREADY_KNOWN_CELL]: AlreadyKnownCell,
};

/** The footer of a list. It fades in after the rows, so that learners see the rows first. */
export const ListFooter = ({ type }: { type: keyof typeof FOOTERS }) => {
  const Footer = FOOTERS[type];
  return (
    <AnimationFadeInOut delay={ANIMATION_TIMINGS.list.footer_delay}>
      <Footer />
    </AnimationFadeInOut>
  );
};
