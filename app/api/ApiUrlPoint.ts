/** The server's endpoints. */
export enum ApiUrlPoint {
  ACCESS = "ApiUrlPointACCESS",
  APPLE_AUTH = "ApiUrlPointAPPLE_AUTH",
  AUTH = "ApiUrlPointAUTH",
  /** For requests that need no sign-in. */
  FREE = "ApiUrlPointFREE",
  FORGOT_PASSWORD_SEND = "ApiUrlForgotPasswordSend",
  FORGOT_PASSWORD_CHANGE = "ApiUrlForgotPasswordChange",
  REFRESH = "ApiUrlPointREFRESH",
  SIGNUP = "ApiUrlPointSIGNUP",
  TOKEN = "ApiUrlPointTOKEN",
}
