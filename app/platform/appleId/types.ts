export interface AppleCredentials {
  /** Told at the first sign-in alone. */
  email?: string;
  identityToken?: string;
}

/** The system's "Sign in with Apple". */
export interface AppleId {
  isAvailable(): boolean;
  /** Asks for name and email. Nothing when the learner cancels; fails when the system does. */
  signIn(nonce: string): Promise<AppleCredentials | undefined>;
}
