import { memo } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useStore } from "zustand";
import type { ProgressSource } from "@/catalogue/progress/EntityProgressManager";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { ProgressStore } from "@/core/stores/ProgressStore";
import { QVProgress } from "@/core/ui/progress/QVProgress";

interface QVProgressItemProps {
  entity?: ProgressSource;
  style?: StyleProp<ViewStyle>;
}

const VARIANTS: Record<EntityProgressStatus, ProgressStatus> = {
  [EntityProgressStatus.LEARNING]: ProgressStatus.LEARNING,
  [EntityProgressStatus.NEED_REVIEW]: ProgressStatus.NEED_REVIEW,
  [EntityProgressStatus.LEARNED]: ProgressStatus.LEARNED,
};

/** A bar for the learner's progress with an item, a word or a caption. */
export const QVProgressItem = memo(({ entity, style }: QVProgressItemProps) => {
  const isLoading = useStore(ProgressStore, (state) => state.isLoading);
  if (!entity?.isProgressAllowed()) return null;

  return (
    <QVProgress
      progress={entity.getLearningProgress()}
      variant={entity.getIsAlreadyKnown() ? ProgressStatus.LEARNED : VARIANTS[entity.getStatus()]}
      variantStyleWrapper={[{ marginBottom: 5 }, style]}
      loading={isLoading}
    />
  );
});
