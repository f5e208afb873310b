/*
 * Lists sentences that show a looked-up word in use, from two sources that load side by side.
 * Whatever has arrived is shown at once, examples first, with a spinner below while either source
 * is still loading. Only when both have finished does a message about missing content or a failure
 * appear. Presses on words and captions are passed on to the parent.
 */
import { ActivityIndicator, View } from "react-native";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { LogTag } from "@/core/shared/LogTag";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { _ } from "@/i18n/_";
import { loadExamples, loadPreviewCaptions } from "@/player/lookup/lookupSentences";
import { FailureMessage, PageMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { WordLookupSentence } from "./WordLookupSentence";

interface LookupSentencesProps {
  definition: DefinitionType;
  onWordPress: OnWordPress;
  onPlay: (caption: CaptionType, captions: readonly CaptionType[]) => void;
}

/**
 * Limits the captions in the list, but not those handed to `onPlay`.
 */
const MOST_SHOWN_CAPTIONS = 3;

/**
 * Example sentences and captions with the word. They are loaded separately, so that the examples
 * needn't wait for the server's captions.
 */
export const LookupSentences = ({ definition, onWordPress, onPlay }: LookupSentencesProps) => {
  const styles = useStyles(LookupSentencesStyles);
  const examples = useLoaded(() => loadExamples(definition), [], LogTag.PLAYER);
  const previews = useLoaded(() => loadPreviewCaptions(definition), [], LogTag.PLAYER);
  // The full list, so that the player can go on past the visible ones. With 2 examples and 5
  // captions, 5 sentences are shown, and a press on a caption passes all 5 captions.
  const captions = previews.value ?? [];
  const sentences = [...(examples.value ?? []), ...captions.slice(0, MOST_SHOWN_CAPTIONS)];
  const isLoading = examples.isLoading || previews.isLoading;
  const isEmpty = !isLoading && sentences.length === 0;
  // One failed source is enough. The sentences of the other stay visible above the failure
  // message, and an empty list then counts as a failure rather than as "no content".
  const hasFailed = examples.failure !== undefined || previews.failure !== undefined;
  // Loads both sources again, even if just one of them failed.
  const reload = () => {
    examples.reload();
    previews.reload();
  };

  // The `"uuid" in sentence` check tells the two kinds of sentence apart, as they keep their
  // identifier in different fields.
  return (
    <>
      {sentences.map((sentence) => (
        <WordLookupSentence
          key={"uuid" in sentence ? sentence.uuid : sentence.id}
          sentence={sentence}
          highlightedDefinitionIDs={[definition.id]}
          onWordPress={onWordPress}
          onCaptionPress={(caption) => onPlay(caption, captions)}
        />
      ))}
      {isLoading && (
        <View style={styles.loader}>
          <ActivityIndicator size="large" accessibilityLabel={_("Loading")} />
        </View>
      )}
      {isEmpty && !hasFailed && <PageMessage text={_("There is no content")} />}
      {!isLoading && hasFailed && (
        <FailureMessage failure={DefaultMessages.serverIssue()} reload={reload} />
      )}
    </>
  );
};

const LookupSentencesStyles = createStyleSheet(() => ({
  loader: { flexGrow: 1, justifyContent: "center", padding: 32 },
}));
