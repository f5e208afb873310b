/*
 * Shows a toast after a word was looked up for adding, and lets the learner take the word out
 * again. Two states work together: `status` selects the text and the button, and `phase` follows
 * the removal request. The parent's callbacks do the removing and report whether the word is still
 * there, which decides between a new offer and the final "Removed". Leaving the page hides the
 * toast for good.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Text, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { ToastStatus } from "@/player/lookup/VocabAppender";
import { ToastAlert } from "./ToastAlert";

interface AddUndoToastProps {
  status: ToastStatus;
  /** Like `onRemovePressed`, resolves to true if the word is still in the vocabulary. */
  onUndoPressed: () => Promise<boolean>;
  onRemovePressed: () => Promise<boolean>;
}

/**
 * Without a `button`, as for a word that can't be added, nothing can be taken back. The texts are
 * translated while rendering, not here.
 */
const TEXTS = {
  [ToastStatus.ADDED]: { text: uiText("Added"), button: uiText("Undo") },
  [ToastStatus.NOT_PLAYABLE]: {
    text: uiText("Sorry, this word can't be added to the quiz. Please try another one."),
    button: undefined,
  },
  [ToastStatus.WAS_EXIST_BEFORE]: { text: uiText("Already Added"), button: uiText("Remove") },
};

/**
 * A press leads from "offered" or "failed" to "running". From there it goes to "done", to "failed"
 * on an error, or back to "offered" if the word was kept.
 */
type Phase = "offered" | "running" | "failed" | "done";

/** Says whether a word is in the vocabulary now, with a button to remove it again. */
export const AddUndoToast = (props: AddUndoToastProps) => {
  const styles = useStyles(AddUndoToastStyles);
  const { colors } = useTheme();
  // The prop gives only the first value, since the status can change here after an undo.
  const [status, setStatus] = useState(props.status);
  const [phase, setPhase] = useState<Phase>("offered");
  const wasLeft = useWasLeft();
  const { text, button } = TEXTS[status];
  const isDone = phase === "done";

  const takeBack = async () => {
    setPhase("running");
    try {
      const act = status === ToastStatus.ADDED ? props.onUndoPressed : props.onRemovePressed;
      const isKept = await act();
      // The word is still in the vocabulary, so "Added" with "Undo" becomes "Already Added" with
      // "Remove". The next press then calls `onRemovePressed`.
      if (isKept) setStatus(ToastStatus.WAS_EXIST_BEFORE);
      setPhase(isKept ? "offered" : "done");
    } catch (error) {
      new ErrorManager(error).log([LogTag.PLAYER]);
      // The button is enabled again in this phase, so the learner can retry, and the toast is kept
      // open for that.
      setPhase("failed");
    }
  };

  // Has to come after the hooks, which React needs to run in the same order on each render.
  if (wasLeft) return null;
  return (
    <ToastAlert isPermanentShow={phase === "running" || phase === "failed"} bottomSpace={60}>
      <View style={styles.row}>
        {(isDone || status === ToastStatus.ADDED) && (
          <QVSvgCheckCircle color={isDone ? colors.textDisabled : colors.success} />
        )}
        <Text style={styles.text}>{isDone ? _("Removed") : _(text)}</Text>
        {!!button && !isDone && (
          <LinkButton title={_(button)} disabled={phase === "running"} onPress={takeBack} />
        )}
      </View>
    </ToastAlert>
  );
};

/**
 * True once another page has been opened. Learners can change their vocabulary there, so the toast
 * might be wrong afterwards.
 */
function useWasLeft(): boolean {
  const navigation = useNavigation();
  const [wasLeft, setWasLeft] = useState(false);
  // `addListener` returns its unsubscribe function, which the effect uses as its cleanup. Nothing
  // sets the state back to false, so returning to the page doesn't bring the toast back.
  useEffect(() => navigation.addListener("blur", () => setWasLeft(true)), [navigation]);
  return wasLeft;
}

const AddUndoToastStyles = createStyleSheet(({ colors, fonts }) => ({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 12 },
  text: { flexShrink: 1, color: colors.text, fontSize: fonts.size.l },
}));
