/*
 * Answers sign-ins with the function given to `fakeAppleId`. Without one, `nobody` is the answer
 * and `isAvailable` returns false.
 */
import type { AppleCredentials, AppleId } from "./types";

type SignIn = (nonce: string) => Promise<AppleCredentials | undefined>;

const nobody: SignIn = async () => undefined;
let answer = nobody;

export const appleId = {
  isAvailable: () => answer !== nobody,
  signIn: (nonce) => answer(nonce),
} satisfies AppleId;

export function fakeAppleId(signIn: SignIn = nobody): void {
  answer = signIn;
}
