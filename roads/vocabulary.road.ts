/*
 * Goes through the word lists and the dialogue of a video, and removes words in three ways: on the
 * word's page from the added words, in the list's edit mode, and by taking the word out of a
 * vocabulary. The counts and lists must follow each time. The first road also checks that tabs and
 * scroll position stay in place.
 */
import { road } from "./road";
import { press, seeTabs, signIn } from "./steps";

road("reads the words and the dialogue of a video, and removes an added word", async (road) => {
  const { page, picture } = road;
  const openTab = (name: string) => page.getByRole("tab", { name }).click();
  await signIn(page, "ben");
  await seeTabs(page);
  await page
    .getByRole("button", { name: /^There.s a Cow in My Bed/ })
    .first()
    .click();
  await press(page, "Vocab");
  await page.getByRole("tab", { name: "VOCAB", selected: true, exact: true }).waitFor();
  await page.getByRole("button", { name: "vaca" }).waitFor();
  await picture("vocabulary-words");
  // Measured before and after the change of tab: the row of tabs must not move when another list
  // appears under it.
  const tabsPlace = () => page.getByRole("tablist").last().boundingBox();
  const tabsWere = await tabsPlace();
  await openTab("ADDED VOCAB");
  await page.getByText("oh; oh dear").waitFor();
  await page.waitForTimeout(500);
  expect(await tabsPlace()).toEqual(tabsWere);
  // Without `exact`, "VOCAB" would match "ADDED VOCAB" as well, and the click would fail for
  // having two targets.
  await page.getByRole("tab", { name: "VOCAB", exact: true }).click();
  await page.getByRole("button", { name: "vaca" }).waitFor();
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.mouse.move(100, 600);
  await page.mouse.wheel(0, 1200);
  const word = page.getByRole("button", { name: /^zapato/ });
  await word.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  // Taken once scrolling has come to rest, as the place to compare with after the return.
  const place = await word.boundingBox();
  await word.click();
  await page.getByRole("heading", { name: "zapato", exact: true }).waitFor();
  await page.getByRole("button", { name: "Back" }).last().click();
  await word.waitFor();
  // The list may need a moment to get back to its scroll position, so the comparison is repeated
  // for up to 3 seconds.
  await vi.waitFor(async () => expect(await word.boundingBox()).toEqual(place), 3000);
  await openTab("DIALOGUE");
  await page.getByText("There's a cat on the sofa.").waitFor();
  await picture("vocabulary-dialogue");
  await openTab("ADDED VOCAB");
  await page.getByText("mum; mom").click();
  await page.getByRole("img", { name: "Added words: 11" }).waitFor();
  await press(page, "Remove");
  await page.getByRole("img", { name: "Added words: 10" }).waitFor();
  await page.getByRole("button", { name: "Back" }).last().click();
  await page.getByText("mum; mom").waitFor({ state: "hidden" });
  await press(page, "Edit");
  await page.getByRole("button", { name: "Delete" }).first().click();
  await picture("vocabulary-editing");
  // The first "Delete" must not remove the word yet; the one with the visible text does.
  await page.getByText("oh; oh dear").waitFor();
  await page.getByText("Delete", { exact: true }).click();
  await page.getByText("oh; oh dear").waitFor({ state: "hidden" });
});

road("a word that leaves the vocabulary on its own page is gone from the list", async (road) => {
  const { page } = road;
  await signIn(page, "ben");
  await seeTabs(page);
  await page.getByRole("tab", { name: "My Content" }).click();
  await page.getByRole("button", { name: /^My Vocab/ }).click();
  await press(page, "Vocab");
  const word = page.getByRole("button", { name: "plátanos" });
  await word.click();
  await press(page, "Add to");
  await press(page, "My Vocab");
  await page.getByRole("button", { name: "My Vocab", pressed: false }).waitFor();
  await press(page, "Done");
  await page.getByRole("button", { name: "Back" }).last().click();
  await word.waitFor({ state: "hidden" });
  // Another word is still there, so the first one is missing from a filled list and not from an
  // empty page.
  await page.getByRole("button", { name: "zapatos" }).waitFor();
});
