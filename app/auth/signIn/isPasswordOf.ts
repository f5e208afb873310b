import { md5Hex } from "@/platform/hash";
import { ApiAuth } from "./ApiAuth";

/**
 * Tells whether a call that set this password worked after all. When an answer is lost, phones and browsers
 * send the call again by themselves, and what is done already is refused then.
 */
export const isPasswordOf = (email: string, password: string): Promise<boolean> =>
  ApiAuth.login(email, md5Hex(password)).then(
    (answer) => Boolean(answer?.code),
    () => false,
  );
