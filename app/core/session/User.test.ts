/*
 * Checks that the current user, the copy of its fields in `CurrentUserStore` and the data told to
 * the crash reporter change together on sign-in, level change and sign-out. It also lists which
 * role checks hold for each role code. The current user is module state, so it has to be unset
 * after each test.
 */
import { crashReports } from "@/platform/crashReporter";
import { CurrentUserStore } from "../stores/CurrentUserStore";
import { User } from "./User";
import { UserRole } from "./UserRole";

afterEach(() => User.unsetCurrent());

const stored = () => {
  const { id, name, email, level, roleCode } = CurrentUserStore.getState();
  return { id, name, email, level, roleCode };
};
/**
 * What the store holds after a reset. The ID differs from the guest's 0 because `getCurrent`
 * creates the guest without writing to the store.
 */
const nobody = { id: -1, name: "guest", email: "guest", level: 1, roleCode: "guest" };

test("the current user is a guest while nobody is signed in", () => {
  expect(User.getCurrent()).toMatchObject({ id: 0, name: "Guest", level: 1 });
  expect(User.getCurrent().role.isGuest()).toBe(true);
  expect(stored()).toEqual(nobody);
});

test("a learner from the server is the current user until the sign-out", () => {
  User.setCurrentFromServer({
    user_id: "7",
    username: "Ana",
    email: "ana@example.org",
    language_level: "3",
    role_code: "student",
  });
  // The level is parsed before anything is set, so this failed call leaves Ana current and
  // `setLevel` builds on her fields.
  expect(() => User.setCurrentFromServer({ user_id: 7 } as never)).toThrow("no level");
  User.setLevel(4);
  const ana = { id: 7, name: "Ana", email: "ana@example.org", level: 4 };
  expect(User.getCurrent()).toMatchObject(ana);
  expect(stored()).toEqual({ ...ana, roleCode: "student" });
  // Only the last report matters, since `setCurrent` reports on each call: here with level 3, then
  // 4.
  expect(crashReports.valuesOf("setAttributes").slice(-1)).toEqual([
    [{ name: "Ana", email: "ana@example.org", level: "4", language: "en-en" }],
  ]);
  User.unsetCurrent();
  expect(User.getCurrent().id).toBe(0);
  expect(stored()).toEqual(nobody);
});

test.each([
  ["admin", ["isAdmin", "isHasAdminPrivilege"]],
  ["super-admin", ["isSuperAdmin", "isHasAdminPrivilege"]],
  ["guest", ["isGuest"]],
  ["student", ["isStudent", "isAcademic"]],
  ["teacher", ["isTeacher", "isAcademic"]],
  ["teachers-admin", ["isTeacher", "isAcademic"]],
  ["other", []],
])('the checks that return true for the role "%s" are %j', (code, expected) => {
  const role = new UserRole(code);
  const tests = [
    "isAdmin",
    "isGuest",
    "isSuperAdmin",
    "isHasAdminPrivilege",
    "isStudent",
    "isTeacher",
    "isAcademic",
  ] as const;
  // Sorted on both sides, so the order of the names is irrelevant.
  expect(tests.filter((name) => role[name]()).sort()).toEqual([...expected].sort());
});
