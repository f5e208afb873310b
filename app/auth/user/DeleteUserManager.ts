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

/** Only the server knows it for sure: it may have been changed on another device. */
const currentAddress = (): Promise<string | undefined> =>
  ApiAccessUser.getUserDataRequest()
    .runHurried()
    .then((answer) => answer?.userData.email)
    .catch(() => undefined);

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
    // Afterwards a refused access wouldn't tell a deleted account from an ended session.
    const address = await currentAddress();
    try {
      await ApiAccessUser.deleteAccount();
    } catch (error) {
      // The server may have deleted it, though its answer was lost. What can't be told counts as kept.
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
