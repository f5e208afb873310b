import { useEffect, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { RateAppManager } from "@/learning/rateApp/RateAppManager";
import { storeReview } from "@/platform/storeReview";
import { timers } from "@/platform/timers";
import { contactUs } from "@/scenes/shared/links/contactUs";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { RateAppPollScreen } from "./RateAppPollScreen";

interface DailyGoalRatePopupProps {
  entity: Entity;
  isFromQuiz?: boolean;
}

/** In milliseconds. The question appears after this time, so that learners see the points first. */
const SHOW_DELAY = 1200;
/** In milliseconds. The next dialog opens after this time, when the question has disappeared. */
const ANSWER_DELAY = 600;

/**
 * Sometimes asks whether the learner has enjoyed the item. If so, asks for a rating in the app
 * store, otherwise for feedback.
 */
export const DailyGoalRatePopup = ({ entity, isFromQuiz = false }: DailyGoalRatePopupProps) => {
  const [manager] = useState(() => new RateAppManager());
  const { value: isDue } = useLoaded(
    () => manager.isShouldShowPopup(entity),
    [],
    LogTag.DAILY_GOAL,
  );
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    if (!isDue) return;
    const timer = timers.after(SHOW_DELAY, () => setIsVisible(true));
    return () => timers.cancel(timer);
  }, [isDue]);

  const answer = (isLiked: boolean) => {
    setIsVisible(false);
    timers.after(ANSWER_DELAY, () => {
      if (isLiked) {
        manager.markPositive();
        inBackground(storeReview.ask());
      } else {
        manager.markNegative();
        contactUs();
      }
    });
  };
  return (
    isVisible && <RateAppPollScreen title={getQuestion(entity, isFromQuiz)} onAnswer={answer} />
  );
};

function getQuestion(entity: Entity, isFromQuiz: boolean): string {
  if (isFromQuiz)
    return entity.parentCourseId ? _("Did you enjoy the course?") : _("Did you enjoy the quiz?");
  return entity.type === EntityType.AUDIO
    ? _("Did you enjoy the audio?")
    : _("Did you enjoy the video?");
}
