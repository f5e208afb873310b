import { createContext, useContext } from "react";
import type { View } from "react-native";

/**
 * A ref for the element that the learner is using, such as a text field. The question scrolls to
 * keep it visible.
 */
export const KeepVisible = createContext((_used: View | null) => {});

export const useKeepVisible = () => useContext(KeepVisible);

export const SubmitAnswer = createContext(() => {});

/**
 * Returns the action of the Enter key in text fields. It does the same as the main button, but
 * never skips a question.
 */
export const useSubmitAnswer = () => useContext(SubmitAnswer);
