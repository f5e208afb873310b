import type { TextInputProps } from "react-native";

/** The device may neither change nor complete what the learner types. */
export const TYPING_PROPS: TextInputProps = {
  autoCapitalize: "none",
  autoComplete: "off",
  autoCorrect: false,
  spellCheck: false,
  disableFullscreenUI: true,
  textContentType: "none",
  submitBehavior: "submit",
};
