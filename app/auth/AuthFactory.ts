import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { OnesignalManager } from "@/core/push/OnesignalManager";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsSaver } from "@/learning/SettingsSaver";
import { SyncDatesManger } from "@/sync/dates/SyncDatesManger";
import { AuthManager } from "./AuthManager";
import { AppleAuthManager } from "./login/AppleAuthManager";
import { LoginCompletionManager } from "./login/LoginCompletionManager";
import { LoginManager } from "./login/LoginManager";
import {
  type Authorizator,
  TemporaryDataUserAuthorizator,
  UserAuthorizator,
} from "./login/UserAuthorizator";
import { LogoutManager } from "./logout/LogoutManager";
import { SignupCompletionManager } from "./signUp/SignupCompletionManager";
import { SignupManager } from "./signUp/SignupManager";
import { SyncUserDataManager } from "./signUp/SyncUserDataManager";

interface AuthorizationOptions {
  /** True if the login progress page comes next, which loads the learner's data. */
  useTemporaryAuthorizationMethodForAndroid: boolean;
}

const WITH_LOGIN_PROGRESS: AuthorizationOptions = {
  useTemporaryAuthorizationMethodForAndroid: true,
};
const AT_ONCE: AuthorizationOptions = { useTemporaryAuthorizationMethodForAndroid: false };

/** Creates the managers for signing up, in and out. Each call returns a new manager. */
export class AuthFactory {
  static getLoginManager(options = WITH_LOGIN_PROGRESS): LoginManager {
    const authorizator = AuthFactory.getUserAuthorizator(options);
    return new LoginManager(ApiTokenProvider.getInstance(), new SettingsSaver(), authorizator);
  }

  static getUserAuthorizator({
    useTemporaryAuthorizationMethodForAndroid: isTemporary,
  } = WITH_LOGIN_PROGRESS): Authorizator {
    return isTemporary
      ? new TemporaryDataUserAuthorizator()
      : new UserAuthorizator(AuthFactory.getOnAuthorizationCallbacks());
  }

  /**
   * Returns callbacks for when a learner has become the current user. They set up push
   * notifications.
   */
  static getOnAuthorizationCallbacks(): (() => void)[] {
    return [
      () => {
        const push = OnesignalManager.getInstance();
        const { id, email } = User.getCurrent();
        push.setUserId(id);
        push.addTags({ email, language_code: LanguageFactory.getCurrent().code });
        inBackground(push.requestPermissions(), [LogTag.AUTH]);
      },
    ];
  }

  static getLoginCompletionManager(): LoginCompletionManager {
    return new LoginCompletionManager();
  }

  /** The manager copies the chosen level and daily goal, so create it when both are final. */
  static getSignupManager(): SignupManager {
    const settings = AuthManager.getInstance().getBaseSignupData();
    return new SignupManager(
      AuthFactory.getLoginManager(AT_ONCE),
      new SyncUserDataManager(settings),
    );
  }

  static getSignupCompletionManager(): SignupCompletionManager {
    return new SignupCompletionManager();
  }

  static getAppleAuthManager(options = WITH_LOGIN_PROGRESS): AppleAuthManager {
    return new AppleAuthManager(AuthFactory.getLoginManager(options));
  }

  /** With a navigator, a loader is shown while the last changes are sent to the server. */
  static getLogoutManager(appNavigator?: AppNavigator): LogoutManager {
    return new LogoutManager({
      appNavigator,
      apiTokenProvider: ApiTokenProvider.getInstance(),
      onShowMessage: (text, title) => QVAlert.show(text, title),
      syncDatesManager: SyncDatesManger.getInstance(),
    });
  }
}
