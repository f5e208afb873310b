import type { ColorName } from "@/core/ui/theme";
import { uiText } from "@/i18n/uiText";
import { RecognitionButtonStateType } from "@/quiz/answers/speaking/RecognitionButtonStateType";

interface SpeakingLook {
  /** The text above the main button. Not set if there is nothing to say yet. */
  result?: {
    title?: string;
    /** A text in bold. With `isQuoting`, the recognized text is quoted instead. */
    accent?: string;
    /** If it isn't set, the text says how to contact support. */
    description?: string;
    color: ColorName;
    isQuoting?: boolean;
  };
  /** The microphone button. Not set if the learner can't speak now. */
  microphone?: {
    ground: ColorName;
    title?: string;
    color?: ColorName;
    /** Sound bars. They move while the app is listening. */
    bars?: "moving" | "still";
  };
}

const YOU_SAID = uiText("You said:");
const TRY_AGAIN = uiText("Try again");

const error = { ground: "error80Darkening", title: TRY_AGAIN, color: "errorSupport" } as const;
const warning = {
  ground: "warning80Darkening",
  title: TRY_AGAIN,
  color: "warningSupport",
} as const;

const Type = RecognitionButtonStateType;

export const SPEAKING_LOOKS: Record<RecognitionButtonStateType, SpeakingLook> = {
  [Type.Default]: {
    microphone: {
      ground: "primaryReverse",
      title: uiText("Tap and speak"),
      color: "primarySupport",
    },
  },
  [Type.Recording]: { microphone: { ground: "primary", bars: "moving" } },
  [Type.Recognizing]: { microphone: { ground: "primary", bars: "still" } },
  [Type.Success]: {
    result: {
      title: YOU_SAID,
      description: uiText("That’s correct, good job!"),
      color: "success",
      isQuoting: true,
    },
    microphone: { ground: "success80Darkening" },
  },
  [Type.Warning]: {
    result: {
      title: YOU_SAID,
      description: uiText("That’s almost correct!"),
      color: "warning",
      isQuoting: true,
    },
    microphone: warning,
  },
  [Type.Incorrect]: {
    result: {
      title: YOU_SAID,
      description: uiText("That’s not quite correct."),
      color: "error",
      isQuoting: true,
    },
    microphone: error,
  },
  [Type.RepeatNeeded]: {
    result: {
      title: uiText("Oops... We couldn't hear you."),
      description: uiText("Try again, please."),
      color: "warning",
    },
    microphone: warning,
  },
  [Type.CantSpeakNow]: {
    result: {
      title: uiText("Microphone is off."),
      description: uiText("It will turn back on in 1 hour."),
      color: "gray50",
    },
  },
  [Type.Error]: {
    result: {
      accent: uiText("Something went wrong"),
      color: "error",
    },
    microphone: error,
  },
};
