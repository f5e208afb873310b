/** What the server hands out at a sign-in and at each refresh. Durations are seconds. */
export interface TokenAnswer {
  access_token: string;
  refresh_token: string;
  expires_in: number;
  refresh_expires_in: number;
}
