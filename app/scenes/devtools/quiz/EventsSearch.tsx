/*
 * Loads the definitions and captions of an entity and lists one kind of them at a time. The tabs
 * switch `mode`, which picks a list from the material that is already loaded, so switching doesn't
 * load again. Each record is drawn by `AddEventCell`, whose events go straight to `onAddEvent`.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { View } from "react-native";
import { LogTag } from "@/core/shared/LogTag";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { loadMaterial, type QuizMaterial } from "@/quiz/plan/QuizMaterial";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { AddEventCell } from "./AddEventCell";
import { ChoiceButton } from "./ChoiceButton";
import { NothingFound } from "./NothingFound";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

/**
 * The names of the lists in the material, so that `value[mode]` is checked by the compiler.
 */
type Mode = keyof QuizMaterial;

interface EventsSearchProps {
  entity: Entity;
  onAddEvent: (event: QuizEventType) => void;
}

/** Lists the words and captions of an item, so that developers can add questions about them. */
export const EventsSearch = ({ entity, onAddEvent }: EventsSearchProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  const [mode, setMode] = useState<Mode>("definitions");
  // Loads again when `entity` changes. `reload` repeats the same load after a failure.
  const { value, isLoading, failure, reload } = useLoaded(
    () => loadMaterial(entity, { isCaptionQuestionsAllowed: true }),
    [entity],
    LogTag.QUIZ,
  );
  const language = LanguageFactory.getHelper();

  // The order matters: a running load comes before a failure, and a failure before an empty list,
  // so that neither looks like "Nothing to show". The list has `mode` as its key, so switching
  // tabs builds a new one that starts at the top.
  const drawRecords = () => {
    if (isLoading) return <QVLoader />;
    if (failure !== undefined) return <FailureMessage failure={failure} reload={reload} />;
    if (!value?.[mode].length) return <NothingFound />;
    return (
      <FlashList<DefinitionType | CaptionType>
        key={mode}
        data={value[mode]}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <AddEventCell
            object={item}
            onAddEvent={onAddEvent}
            isUseAdditionalEventsLowerOrder={language.isChinese()}
          />
        )}
      />
    );
  };

  const choice = (title: string, chosen: Mode) => (
    <ChoiceButton title={title} isChosen={mode === chosen} onPress={() => setMode(chosen)} />
  );
  // Without a dialogue there are no tabs, and the list stays on the definitions that `mode` starts
  // with. The tab for captions also needs a language with sentence translations.
  return (
    <>
      {EntityInformer.create(entity).isHasDialogue() && (
        <View role="tablist" style={styles.choices}>
          {choice("Definitions", "definitions")}
          {language.isHasSentenceTranslations() && choice("Captions", "captions")}
        </View>
      )}
      <View style={styles.page}>{drawRecords()}</View>
    </>
  );
};
