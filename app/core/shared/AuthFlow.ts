/** Which flow the sign-up screens run. */
export enum AuthFlow {
  SIGNUP,
  LOGIN,
}
