/*
 * Follows one word through `FlashcardManager` to `FluencyStore`, which open pages read. The word
 * starts as not known, is added to the known words and is then removed from them.
 */
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { FluencyStore } from "@/core/stores/FluencyStore";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { DUMMY_ALREADY_KNOWN_ID, FlashcardManager } from "./FlashcardManager";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("marking a word as known or unknown updates its status on open pages", async () => {
  await installDatabase();
  // Must come before the first `FlashcardManager` is created, because its constructor reads the
  // current user's ID.
  User.setCurrent(new User(7, "Ana", "ana@example.com", 1, new UserRole("student")));
  await fillDatabase({ QVFluency: [{ pk: 1, definition: 5, l2_corr_quiz: 1 }] });
  new FluencyManager().load("definition-5");
  // Polls the store, since the manager refreshes it in the background and doesn't wait for that.
  const isShown = (already_known: number) =>
    vi.waitFor(() => {
      expect(FluencyStore.getState().data["definition-5"]).toMatchObject({ already_known });
    }, 30_000);
  await isShown(0);
  await new FlashcardManager().addDefinitionToFlashcard(DUMMY_ALREADY_KNOWN_ID, 5);
  await isShown(1);
  await new FlashcardManager().deleteDefinition(DUMMY_ALREADY_KNOWN_ID, 5);
  await isShown(0);
});
