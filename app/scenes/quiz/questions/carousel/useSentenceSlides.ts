import { useRef, useState } from "react";
import { LayoutAnimation } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { Speech } from "@/player/speech/Speech";
import { SpeechFacade } from "@/player/speech/SpeechFacade";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { PlayablePoster } from "./PlayableCaptionPoster";

const MOVE = LayoutAnimation.create(200, "easeInEaseOut", "opacity");

/** Which sentence of a question is in front, and how it is heard. */
export function useSentenceSlides(sentences: QuizEventType["sentences"], firstIndex = 0) {
  const [index, setIndex] = useState(firstIndex);
  const poster = useRef<PlayablePoster>(null);

  return {
    index,
    /** For the poster of the slide in front. */
    poster,
    /** What follows the slides glides to its new place. */
    show: (next: number) => {
      poster.current?.stop();
      Speech.getInstance().stop();
      LayoutAnimation.configureNext(MOVE);
      setIndex(next);
    },
    /** By itself, if the learner wants that: as a clip, else spoken. */
    play: (current = index) => {
      if (!SettingsFactory.soundSettings().getIsAutoplayEnabled()) return;
      if (poster.current) poster.current.play();
      else inBackground(SpeechFacade.playSentence(sentences[current]), [LogTag.QUIZ]);
    },
  };
}
