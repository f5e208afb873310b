import { createContext, type RefObject, useContext } from "react";
import type { View } from "react-native";

/** Least is what a phone leaves whose keyboard is open: then a question shows only what it needs. */
export type Room = "plenty" | "little" | "least";

export const FrameRoom = createContext<Room>("plenty");

export const useFrameRoom = () => useContext(FrameRoom);

/** The sentence that a right answer completes: then it is what has to be seen. */
export const SolvedSentence = createContext<RefObject<View | null>>({ current: null });

export const useSolvedSentence = () => useContext(SolvedSentence);

/** A ref for what the learner uses, such as a field or its keys: it stays in sight. */
export const KeepInSight = createContext((_used: View | null) => {});

export const useKeepInSight = () => useContext(KeepInSight);

export const SubmitAnswer = createContext(() => {});

/** What the enter key does in a field: the same as the main button, but it never skips a question. */
export const useSubmitAnswer = () => useContext(SubmitAnswer);
