/*
 * Checks that stored switches take effect only in developer mode, and that a password never
 * reaches the storage.
 */
import { fakeBuildFacts } from "@/platform/build/index.node";
import { keyValueStore } from "@/platform/keyValue";
import { DevTools } from "./DevTools";

afterEach(() => fakeBuildFacts());

test("developer switches only work in developer mode", () => {
  const devTools = new DevTools();
  // The value is stored even now, while reading it still gives false. After the mode changes, a
  // different instance finds it, because switches live in the storage and not in the object.
  devTools.setIsSkipSignupPromotions(true);
  expect(DevTools.getCurrent()).toBeUndefined();
  expect(devTools.isSkipSignupPromotions()).toBe(false);
  fakeBuildFacts({ isDeveloperMode: true });
  expect(DevTools.getCurrent()).toBe(DevTools.getCurrent());
  expect(DevTools.getCurrent()?.isSkipSignupPromotions()).toBe(true);
  expect(DevTools.getCurrent()?.isSignupPrefilledData()).toBe(false);
});

test("the last sign-in is stored without the password", () => {
  new DevTools().setTemporaryUser("ana@example.org", "secret");
  expect(keyValueStore.get("dev_tools_tmp_user")).toContain("ana@example.org");
  expect(keyValueStore.get("dev_tools_tmp_user")).not.toContain("secret");
});
