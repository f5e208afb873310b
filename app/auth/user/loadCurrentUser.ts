import { storedUserId } from "@/core/session/storedUserId";
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { UserFetcher } from "./UserFetcher";

/**
 * Makes the signed-in learner the current user. Must be called after each launch. Returns undefined
 * if nobody is signed in or the learner has no row in the database.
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
