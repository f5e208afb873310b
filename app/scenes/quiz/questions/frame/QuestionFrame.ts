import { createContext, useContext } from "react";

/** Whether the frame has little height, as on a phone whose keyboard is open. */
export const LowFrame = createContext(false);

/** Then a question shows only what it needs. */
export const useIsFrameLow = () => useContext(LowFrame);

export const SubmitAnswer = createContext(() => {});

/** What the enter key does in a field: the same as the main button, but it never skips a question. */
export const useSubmitAnswer = () => useContext(SubmitAnswer);
