import { createContext, useContext } from "react";

/** Least is what a phone leaves whose keyboard is open: then a question shows only what it needs. */
export type Room = "plenty" | "little" | "least";

export const FrameRoom = createContext<Room>("plenty");

export const useFrameRoom = () => useContext(FrameRoom);

export const SubmitAnswer = createContext(() => {});

/** What the enter key does in a field: the same as the main button, but it never skips a question. */
export const useSubmitAnswer = () => useContext(SubmitAnswer);
