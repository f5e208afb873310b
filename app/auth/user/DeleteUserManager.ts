import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { AuthFactory } from "../AuthFactory";
import { EmailChecker } from "../signUp/EmailChecker";

const TAGS = [LogTag.AUTH, LogTag.API];

/** Deletes the learner's account for good. */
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

  /** Whatever comes of it, the learner is signed out; to an account that the server keeps they may return. */
  async deleteAccount(): Promise<void> {
    const logoutManager = AuthFactory.getLogoutManager(this.appNavigator);
    this.appNavigator.showLoader();
    try {
      await ApiAccessUser.deleteAccount();
    } catch (error) {
      // The server may have deleted it, though its answer was lost.
      if (!(await new EmailChecker().isUnused(User.getCurrent().email))) {
        this.appNavigator.hideLoader();
        new ErrorManager(error).log(TAGS).showToUser();
        return logoutManager.keepUnsentChanges().logout(false);
      }
    }
    await logoutManager
      .forgetLearner()
      .setAfterLogoutMessage(
        _("All data associated with your account has been deleted."),
        _("Your account is deleted"),
      )
      .logout(false);
  }
}
