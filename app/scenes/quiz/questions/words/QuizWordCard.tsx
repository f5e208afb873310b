import { useEffect, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { DefinitionCard } from "@/scenes/shared/definition/DefinitionCard";
import { useHasPassed } from "@/scenes/shared/loading/DelayRender";
import { QuizCarouselBottom } from "../carousel/QuizCarouselBottom";
import { QuizLayout } from "../frame/QuizLayout";
import type { QuestionProps } from "../QuestionProps";

const EXAMPLES_DELAY = 600;

/** Introduces a word: first its spelling and sound, then its meaning, then example sentences. */
export const QuizWordCard = ({ event, game }: QuestionProps) => {
  const { definition } = event;
  const [isMeaningShown, setIsMeaningShown] = useState(false);
  const [areExamplesShown, setAreExamplesShown] = useState(false);
  // The sentences render after the word, so that the word appears sooner.
  const isWordVisible = useHasPassed(20);

  useEffect(() => {
    if (definition) game.keepWord(definition.id);
  }, [game, definition]);

  // Renders again if the loader has replaced the sentences.
  const [, setSentences] = useState(event.sentences);
  useEffect(
    () => inBackground(game.allSentencesCame().then(() => setSentences(event.sentences))),
    [game, event],
  );

  useEffect(() => {
    if (!isMeaningShown) return;
    const timer = timers.after(EXAMPLES_DELAY, () => setAreExamplesShown(true));
    return () => timers.cancel(timer);
  }, [isMeaningShown]);

  return (
    <QuizLayout
      game={game}
      title={_("Learn this word")}
      buttonType={isMeaningShown ? QuizButtonType.GOT_IT : QuizButtonType.SHOW_DEFINITION}
      onButtonPress={() => (areExamplesShown ? game.next() : setIsMeaningShown(true))}
      asked={
        definition && <DefinitionCard definition={definition} isHideAdditional={!isMeaningShown} />
      }
    >
      {isWordVisible && <QuizCarouselBottom event={event} isShowExamples={areExamplesShown} />}
    </QuizLayout>
  );
};
