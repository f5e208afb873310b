import { useRef, useState } from "react";
import { LayoutAnimation } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { Speech } from "@/player/speech/Speech";
import { SpeechFacade } from "@/player/speech/SpeechFacade";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { PlayablePoster } from "./PlayableCaptionPoster";

const MOVE = LayoutAnimation.create(200, "easeInEaseOut", "opacity");

/** About how many letters fit on a line, or how many Chinese, Japanese or Korean characters. */
const LINE = { letters: 20, characters: 8 };

/** Keeps track of the current slide, and plays its sentence. */
export function useSentenceSlides(sentences: QuizEventType["sentences"], firstIndex = 0) {
  const [index, setIndex] = useState(firstIndex);
  const poster = useRef<PlayablePoster>(null);
  const titles = new TitlePreparator();
  const line = LanguageFactory.getHelper().isWithHieroglyph() ? LINE.characters : LINE.letters;

  return {
    index,
    /** The length of each sentence. Short ones take up a whole line, too. */
    lengths: sentences.map((sentence) => Math.max(titles.getGluedSentence(sentence).length, line)),
    /** Pass it to the poster of the current slide. */
    poster,
    /**
     * Changes the current slide. Everything below the carousel moves smoothly to its new position.
     */
    show: (next: number) => {
      poster.current?.stop();
      Speech.getInstance().stop();
      LayoutAnimation.configureNext(MOVE);
      setIndex(next);
    },
    /** Plays the sentence as a clip or as speech, unless the learner has turned off autoplay. */
    play: (current = index) => {
      if (!SettingsFactory.soundSettings().getIsAutoplayEnabled()) return;
      if (poster.current) poster.current.play();
      else inBackground(SpeechFacade.playSentence(sentences[current]), [LogTag.QUIZ]);
    },
  };
}
