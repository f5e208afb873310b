import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { AuthFactory } from "../AuthFactory";
import { EmailChecker } from "../signUp/EmailChecker";

const TAGS = [LogTag.AUTH, LogTag.API];

/** Asks the server, because the address may have been changed on another device. */
const currentAddress = (): Promise<string | undefined> =>
  ApiAccessUser.getUserDataRequest()
    .runWithTimeout()
    .then((response) => response?.userData.email)
    .catch(() => undefined);

/** Permanently deletes the learner's account. */
export class DeleteUserManager {
  constructor(private readonly appNavigator: AppNavigator) {}

  proceedDelete(): void {
    new QVAlert(_("Are you sure you want to delete your account?")).showWithButtons(
      _("All your words, points and settings will be lost. This can't be undone."),
      [
        { text: _("Keep it"), style: "cancel" },
        { text: _("Delete"), onPress: () => inBackground(this.deleteAccount(), TAGS) },
      ],
    );
  }

  /**
   * Always signs the learner out. If the deletion fails, unsent changes are kept for the next
   * sign-in.
   */
  async deleteAccount(): Promise<void> {
    const logoutManager = AuthFactory.getLogoutManager(this.appNavigator);
    this.appNavigator.showLoader();
    // Do this first: after the deletion, the server can't return the address any more.
    const address = await currentAddress();
    try {
      await ApiAccessUser.deleteAccount();
    } catch (error) {
      // The account may have been deleted although the response was lost. If in doubt, assume that
      // it still exists.
      if (!address || !(await new EmailChecker().isUnused(address))) {
        this.appNavigator.hideLoader();
        new ErrorManager(error).log(TAGS).showToUser();
        return logoutManager.keepUnsentChanges().logout(false);
      }
    }
    await logoutManager
      .forgetLearner()
      .setAfterLogoutMessage(
        _("All data associated with your account has been deleted."),
        _("Your account has been deleted"),
      )
      .logout(false);
  }
}
