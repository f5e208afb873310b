import { ErrorManager } from "@/api/ErrorManager";
import { isUnanswered } from "@/api/errors/failures";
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

  /** An account that the server keeps stays as it is, here too. */
  async deleteAccount(): Promise<void> {
    this.appNavigator.showLoader();
    try {
      await ApiAccessUser.deleteAccount();
    } catch (error) {
      // The server may have deleted it, though its answer was lost.
      const isDeleted =
        isUnanswered(error) && (await new EmailChecker().isUnused(User.getCurrent().email));
      if (!isDeleted) {
        this.appNavigator.hideLoader();
        new ErrorManager(error).log(TAGS).showToUser();
        return;
      }
    }
    await AuthFactory.getLogoutManager(this.appNavigator)
      .forgetLearner()
      .setAfterLogoutMessage(
        _("All data associated with your account has been deleted."),
        _("Your account is deleted"),
      )
      .logout(false);
  }
}
