import type { TextInputProps } from "react-native";

/** Prevents the device from correcting or completing what the learner types. */
export const TYPING_PROPS: TextInputProps = {
  autoCapitalize: "none",
  autoComplete: "off",
  autoCorrect: false,
  spellCheck: false,
  disableFullscreenUI: true,
  textContentType: "none",
  submitBehavior: "submit",
};
