/** The flow for which the sign-up screens are shown. */
export enum AuthFlow {
  SIGNUP,
  LOGIN,
}
