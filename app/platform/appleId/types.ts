export interface AppleCredentials {
  /** Only provided at the first sign-in. */
  email?: string;
  identityToken?: string;
}

/** The system's "Sign in with Apple". */
export interface AppleId {
  isAvailable(): boolean;
  /**
   * Requests the name and email address. Resolves to undefined if the learner cancels, and rejects
   * if the system reports an error.
   */
  signIn(nonce: string): Promise<AppleCredentials | undefined>;
}
