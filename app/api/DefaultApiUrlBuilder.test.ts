/*
 * Compares complete URLs as text, because the order of their parts and parameters matters as much
 * as the values. The host comes from a faked secure config, which has to be set before a URL is
 * built. The last test covers the builder for the server's own URLs, whose `setParams` works
 * differently.
 */
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { RawApiUrlBuilder } from "./ApiUrlBuilder";
import { ApiUrlPoint } from "./ApiUrlPoint";
import { DefaultApiUrlBuilder } from "./DefaultApiUrlBuilder";

beforeAll(() => fakeSecureConfig({ API_DOMAIN_PRODUCTION: "example.org" }));
afterAll(() => fakeSecureConfig());

const builder = (code: string, action?: string) =>
  new DefaultApiUrlBuilder(action, LanguageFactory.getByCode(code));

test("an API URL contains the language pair, the revision, the entry point and the parameters, in this order", () => {
  expect(`${builder("es-en")}`).toBe("https://example.org/spanish/api/mobile/313100/access/");
  const poster = builder("en-ja", "get-poster").setPoint(ApiUrlPoint.FREE);
  // `b` is overwritten but keeps its first place, since assigning to an existing key doesn't move
  // it. `none` is undefined and so is missing from the query.
  poster.addParam("b", 1).setParams({ a: "ä & *-._~ '(", none: undefined, b: true });
  expect(`${poster}`).toBe(
    "https://example.org/ja/english/api/mobile/313100/token-free/" +
      "?action=get-poster&b=true&a=%C3%A4+%26+*-._%7E+%27%28",
  );
});

test("an API revision that a developer chooses is used immediately", () => {
  const { CURRENT_REVISION } = STORAGE_KEYS.DEV_TOOLS;
  // Built before the revision is stored, so the test fails if the builder remembers a revision
  // from its construction.
  const built = builder("es-en");
  StorageFactory.getDefault().setString(CURRENT_REVISION, "314000");
  expect(built.getBaseURL()).toContain("/314000/");
  StorageFactory.getDefault().remove(CURRENT_REVISION);
  expect(built.getBaseURL()).toContain("/313100/");
});

test("`setParams` keeps the parameters in a URL from the server", () => {
  const raw = new RawApiUrlBuilder("https://files.example.org/a%20b?key=1");
  expect(`${raw}`).toBe("https://files.example.org/a%20b?key=1");
  // `a` is gone because this builder replaces its parameters, where `DefaultApiUrlBuilder` would
  // merge them.
  expect(`${raw.addParam("a", 1).setParams({ b: 2 })}`).toMatch(/key=1\?b=2$/);
});
