/*
 * Pins down how `LocalStorage` builds its keys and converts values when writing and reading. The
 * tests mostly use the typed methods, and look into `keyValueStore` directly where the full key or
 * the absence of a value matters.
 */
import { keyValueStore } from "@/platform/keyValue";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { LocalStorage } from "./LocalStorage";
import { StorageFactory } from "./StorageFactory";

beforeEach(() => fakeKeyValues());

test("storage keys contain the user's ID and the language pair if they are set", () => {
  const key = "settings_quiz_common";
  // The scopes are user and language, language only, user only, and none. The user ID 0 is falsy
  // and adds no part to the key.
  const storages = [
    StorageFactory.getDefault().setUserId(42).setLanguageCode("es-en"),
    new LocalStorage(0, "es-en"),
    new LocalStorage(42),
    StorageFactory.getDefault(),
  ];
  storages.forEach((storage, index) => {
    storage.setNumber(key, index);
  });
  expect(keyValueStore.keys()).toEqual([`u42_es-en_${key}`, `es-en_${key}`, `u42_${key}`, key]);
  // Each storage wrote its own index under the same short key, so 0 to 3 shows that no scope
  // overwrites another.
  expect(storages.map((storage) => storage.getNumber(key))).toEqual([0, 1, 2, 3]);
});

// "true" is stored as false because `parseInt` turns it into NaN.
test.each([
  [true, true],
  [false, false],
  [2, true],
  [0.5, true],
  [0, false],
  ["1", true],
  ["0", false],
  ["true", false],
])("setBool(%j) stores %j", (given, stored) => {
  const storage = StorageFactory.getDefault();
  storage.setBool("flag", given);
  // The default is the opposite of the expected value, so a flag that wasn't stored fails the
  // test.
  expect(storage.getBool("flag", !stored)).toBe(stored);
});

test("stored numbers are truncated towards zero", () => {
  const storage = StorageFactory.getDefault();
  storage.setNumber("a", 7.8);
  storage.setNumber("b", -2.9);
  expect([storage.getNumber("a"), storage.getNumber("b")]).toEqual([7, -2]);
  // Both setters throw before writing, so "c" stays absent and counting starts from 0.
  expect(() => storage.setNumber("c", undefined as never)).toThrow();
  expect(() => storage.setBool("c", undefined as never)).toThrow();
  expect(keyValueStore.get("c")).toBeUndefined();
  expect([storage.increaseNumber("c"), storage.increaseNumber("c")]).toEqual([1, 2]);
});

test("invalid JSON in the storage is read as the default value", () => {
  const storage = StorageFactory.getDefault();
  storage.setAny("record", { list: [1, "two"] });
  expect(storage.getAny("record")).toEqual({ list: [1, "two"] });
  storage.setString("record", "{");
  expect(storage.getAny("record", "default")).toBe("default");
  storage.setAny("record", null);
  expect(storage.getAny("record", "default")).toBeNull();
});
