import { createContext } from "react";

/** The height that a `KeyboardAvoider` leaves free for the keyboard. Always 0 in browsers. */
export const KeyboardHeight = createContext(0);
