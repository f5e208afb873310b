import { createContext, type RefObject, useContext } from "react";
import type { View } from "react-native";

/**
 * How much height there is for a question. If it is "least", for example above an open keyboard,
 * the question only shows what it needs.
 */
export type Room = "plenty" | "little" | "least";

export const FrameRoom = createContext<Room>("plenty");

export const useFrameRoom = () => useContext(FrameRoom);

/**
 * A ref for the sentence that a right answer completes. The question then scrolls to this sentence.
 */
export const SolvedSentence = createContext<RefObject<View | null>>({ current: null });

export const useSolvedSentence = () => useContext(SolvedSentence);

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
