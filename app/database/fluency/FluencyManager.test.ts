/*
 * Tests how `FluencyManager` fills the fluency store from a real test database. Each test starts
 * with three fluency rows and an empty store, asks for some keys and then compares the due dates
 * in the store. The store is shared by the whole module, so it has to be cleared between tests.
 */
import { FluencyStore } from "@/core/stores/FluencyStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { FluencyManager } from "./FluencyManager";

/**
 * Reduces the store to key and due date, which is enough to see which rows were loaded and whether
 * they are current.
 */
const dueDates = () =>
  Object.fromEntries(
    Object.entries(FluencyStore.getState().data).map(([key, { due }]) => [key, due]),
  );

beforeEach(async () => {
  await installDatabase();
  // A definition and a caption share the number 5, which shows that the keys keep them apart.
  // Definition 6 is never requested, so it must not appear in the store.
  await fillDatabase({
    QVFluency: [
      { pk: 1, definition: 5, due: 10 },
      { pk: 2, definition: 6, due: 20 },
      { pk: 3, caption: 5, due: 30 },
    ],
  });
  FluencyStore.getState().clear();
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("the fluency store only loads words and captions that pages have requested", async () => {
  const manager = new FluencyManager();
  manager.load("definition-5");
  manager.load("caption-5");
  // `load` returns no promise, so the test has to poll until the rows have arrived.
  await vi.waitFor(() => expect(dueDates()).toEqual({ "definition-5": 10, "caption-5": 30 }));
  // Changes all three rows, but the refresh only reads the two that are in the store: 10 becomes
  // 11 and 30 becomes 31.
  await CurrentDatabase.execute("UPDATE QVFluency SET due = due + 1");
  await manager.refreshStore();
  expect(dueDates()).toEqual({ "definition-5": 11, "caption-5": 31 });
});

test("the fluency store ignores words that finish loading after a language change", async () => {
  new FluencyManager().load("definition-5");
  await vi.waitFor(() => expect(dueDates()).toEqual({ "definition-5": 10 }));
  // Not awaited yet, so that the language changes while the read is running. The keys are taken
  // from the store at once, so clearing it below doesn't cancel the read.
  const reading = new FluencyManager().refreshStore();
  LanguageFactory.setCurrent(LanguageFactory.getByCode("en-es") ?? LanguageFactory.getDefault());
  FluencyStore.getState().clear();
  await reading;
  expect(dueDates()).toEqual({});
});
