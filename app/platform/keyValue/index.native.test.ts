/*
 * Simulates a device whose default secret store fails, and checks that a value written to the
 * spare storage is found after a restart. The maps for secrets and values are hoisted out of the
 * mocks, so they outlast the reloading of modules.
 */
import type { SecureStoreOptions } from "expo-secure-store";

const secrets = vi.hoisted(() => new Map<string | undefined, string>());

/** Mocks a device that can't decrypt the secrets in its default store any more. */
vi.mock("expo-secure-store", () => {
  const openable = ({ keychainService }: SecureStoreOptions = {}) => {
    // `getItem` throws this for the default store, which makes `openStorage` fall back to the
    // store with a `keychainService`.
    if (!keychainService) throw new Error("Could not decrypt the value");
    return keychainService;
  };
  return {
    getItem: (_: string, options?: SecureStoreOptions) => secrets.get(openable(options)) ?? null,
    setItem: (_: string, value: string, options?: SecureStoreOptions) =>
      void secrets.set(openable(options), value),
  };
});
vi.mock("expo-crypto", () => ({ getRandomBytes: (length: number) => new Uint8Array(length) }));

const stored = vi.hoisted(() => new Map<string, string>());
vi.mock("react-native-mmkv", () => ({
  createMMKV: ({ id, encryptionKey }: { id: string; encryptionKey: string }) => {
    // The encryption key is part of the place, so a value is only found again with the same ID and
    // the same key.
    const place = (key: string) => `${id} ${encryptionKey} ${key}`;
    return {
      getString: (key: string) => stored.get(place(key)),
      set: (key: string, value: string) => void stored.set(place(key), value),
    };
  },
}));

test("new values survive a restart even if the device can't decrypt the old ones", async () => {
  const start = async () => {
    // The storage is opened while the module loads, so only a fresh import repeats that step.
    vi.resetModules();
    return (await import("./index.native")).keyValueStore;
  };
  (await start()).set("language", "es-en");
  expect((await start()).get("language")).toBe("es-en");
});
