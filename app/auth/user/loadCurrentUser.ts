import { storedUserId } from "@/core/session/storedUserId";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { UserFetcher } from "./UserFetcher";

/**
 * After a start nobody is current until this has run. Without a signed-in learner, or without their
 * row in the database, there is no result and nothing changes.
 */
export async function loadCurrentUser(): Promise<User | undefined> {
  const userId = storedUserId();
  const row = userId === undefined ? undefined : await new UserFetcher().loadUser(userId);
  if (!row) return;
  const { id, name, email, level, role } = row;
  const user = new User(id, name, email, level, new UserRole(role));
  User.setCurrent(user);
  return user;
}
