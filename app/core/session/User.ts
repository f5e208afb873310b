import { APP_CONFIG } from "../config/APP_CONFIG";
import { FirebaseManager } from "../logging/FirebaseManager";
import { InstabugManager } from "../logging/InstabugManager";
import { LogFactory } from "../logging/LogFactory";
import { LogTag } from "../shared/LogTag";
import { CurrentUserStore } from "../stores/CurrentUserStore";
import { UserRole } from "./UserRole";

/** The fields of the server's user record that a `User` needs. */
interface ServerUser {
  user_id: number | string;
  username: string;
  email: string;
  language_level: number | string;
  role_code: string;
}

/** ID of the guest, who is the current user while nobody is signed in. */
export const GUEST_ID = 0;

let current: User | undefined;

const change = (field: Partial<User>) => {
  const { id, name, email, level, role } =
    current ?? new User(-1, "", "", 0, new UserRole("guest"));
  const next = { id, name, email, level, role, ...field };
  User.setCurrent(new User(next.id, next.name, next.email, next.level, next.role));
};

const tellCrashReporter = (telling: Promise<void>) =>
  void telling.catch((error) =>
    LogFactory.getOuter().warning(`The crash reporter doesn't know the user: ${error}`, [
      LogTag.AUTH,
    ]),
  );

/** The signed-in learner, or the guest. */
export class User {
  constructor(
    readonly id: number,
    readonly name: string,
    readonly email: string,
    readonly level: number,
    readonly role: UserRole,
  ) {}

  static getCurrent(): User {
    current ??= User.getGuestUser();
    return current;
  }

  static getGuestUser(): User {
    const email = `guest@${APP_CONFIG.api.domain_production}`;
    return new User(GUEST_ID, "Guest", email, 1, new UserRole("guest"));
  }

  static setCurrent(user: User): void {
    current = user;
    const { id, email, name, level, role } = user;
    CurrentUserStore.getState().setData(id, email, name, Math.trunc(level), role.roleCode);
    tellCrashReporter(FirebaseManager.getInstance().updateUserData(user));
  }

  /** Throws if the record has no level. The current user stays unchanged in this case. */
  static setCurrentFromServer(record: ServerUser): void {
    const { user_id, username, email, language_level, role_code } = record;
    const level = Number.parseInt(String(language_level), 10);
    if (Number.isNaN(level)) throw new Error("The server's user has no level");
    User.setCurrent(new User(Number(user_id), username, email, level, new UserRole(role_code)));
  }

  static setName(name: string): void {
    change({ name });
  }

  static setEmail(email: string): void {
    change({ email });
  }

  static setLevel(level: number): void {
    change({ level });
  }

  static unsetCurrent(): void {
    current = undefined;
    CurrentUserStore.getState().reset();
    // Later reports mustn't contain this user's data.
    InstabugManager.forgetUser();
    tellCrashReporter(FirebaseManager.getInstance().forgetUser());
  }
}
