import { PAGES } from "@/core/routes/PAGES";
import { uiText } from "@/i18n/uiText";

/** Of those pages still to come that a learner can open already. */
export const PAGE_TITLES: Readonly<Record<string, string>> = {
  [PAGES.AUTH.CHANGE_PASSWORD]: uiText("New Password"),
  [PAGES.AUTH.FORGOT_PASSWORD]: uiText("Forgot password?"),
  [PAGES.AUTH.SIGNUP]: uiText("Sign up"),
  [PAGES.CONTENT.INDEX]: uiText("Details"),
};
