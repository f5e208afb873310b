/*
 * Checks what reaches the analytics service by reading the calls that its test double has
 * recorded. The collector is shared by the tests, so the recorded calls and the current user are
 * reset around each one.
 */
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { analyticsCalls } from "@/platform/analytics";
import { RudderstackHelper } from "./RudderstackHelper";

beforeEach(() => {
  analyticsCalls.calls.length = 0;
});
afterEach(() => User.unsetCurrent());

const collector = RudderstackHelper.getInstance();

test("learners are identified by their ID, and visitors are anonymous", async () => {
  await collector.identify();
  await collector.alias();
  User.setCurrent(new User(7, "Ana", "ana@example.com", 1, new UserRole("student")));
  await collector.identify();
  await collector.alias();
  // Both identify calls arrive, but only one alias: for a visitor, alias has no ID to pass on and
  // sends nothing.
  expect(analyticsCalls.valuesOf("identify")).toEqual([
    ["unknown_anonymousId", {}],
    ["7", {}],
  ]);
  expect(analyticsCalls.valuesOf("alias")).toEqual([["7"]]);
});

test("excluded user traits, events and screens aren't reported", async () => {
  // Age is filtered out and no trait remains, so this makes no identify call. The next line still
  // sends Level.
  await collector.addTraits({ Age: 30 });
  await collector.addTraits({ Age: 30, Level: 2 });
  await collector.sendEvent("Signup Started");
  await collector.sendEvent("Viewed Log In Screen", { from: "welcome" });
  await collector.trackScreen("Promo Video");
  expect(analyticsCalls.calls).toEqual([
    { name: "identify", values: [undefined, { Level: 2 }] },
    { name: "track", values: ["Viewed Log In Screen", { from: "welcome" }] },
  ]);
});
