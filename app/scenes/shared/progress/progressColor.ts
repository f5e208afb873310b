import type { ProgressSource } from "@/catalogue/progress/EntityProgressManager";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import type { Theme } from "@/core/ui/theme";

/** Orange if the item is due for review, otherwise green. */
export const progressColor = (progress: ProgressSource, { colors }: Theme): string =>
  progress.getStatus() === EntityProgressStatus.NEED_REVIEW ? colors.warning : colors.success;
