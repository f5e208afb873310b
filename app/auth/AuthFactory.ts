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
import { AppleAuthManager } from "./signIn/AppleAuthManager";
import { LoginCompletionManager } from "./signIn/LoginCompletionManager";
import { LoginManager } from "./signIn/LoginManager";
import {
  type Authorizator,
  TemporaryDataUserAuthorizator,
  UserAuthorizator,
} from "./signIn/UserAuthorizator";
import { LogoutManager } from "./signOut/LogoutManager";
import { SignupCompletionManager } from "./signUp/SignupCompletionManager";
import { SignupManager } from "./signUp/SignupManager";
import { SyncUserDataManager } from "./signUp/SyncUserDataManager";

interface AuthorizationOptions {
  /** For sign-ins that go on to the login progress. */
  useTemporaryAuthorizationMethodForAndroid: boolean;
}

const WITH_LOGIN_PROGRESS: AuthorizationOptions = {
  useTemporaryAuthorizationMethodForAndroid: true,
};
const AT_ONCE: AuthorizationOptions = { useTemporaryAuthorizationMethodForAndroid: false };

/** Each call gives a new object, ready to work. */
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

  /** What happens once a learner is current. */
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

  /** Both sign-up managers take the answers as they are now. */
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

  /** With a navigator the learner sees a loader while the last changes go to the server. */
  static getLogoutManager(appNavigator?: AppNavigator): LogoutManager {
    return new LogoutManager({
      appNavigator,
      apiTokenProvider: ApiTokenProvider.getInstance(),
      onShowMessage: (text, title) => QVAlert.show(text, title),
      syncDatesManager: SyncDatesManger.getInstance(),
    });
  }
}
