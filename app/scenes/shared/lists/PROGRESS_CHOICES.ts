/*
 * Lists the progress segments in display order; `ProgressFilter` translates their titles and shows
 * values missing here as "All".
 */
import { ContentFilterProgress } from "@/core/shared/contentFilters";
import { uiText } from "@/i18n/uiText";

export const PROGRESS_CHOICES = [
  { value: ContentFilterProgress.ALL, title: uiText("All") },
  { value: ContentFilterProgress.LEARN, title: uiText("Learn") },
  { value: ContentFilterProgress.REVIEW, title: uiText("Review") },
  { value: ContentFilterProgress.COMPLETED, title: uiText("Completed") },
];
