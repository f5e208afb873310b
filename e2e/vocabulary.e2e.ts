import { e2eTest } from "./e2eTest";
import { expectAboveEdge, LANDSCAPE, openDetails, press, seeTabs, signIn } from "./steps";

e2eTest("a video's words and dialogue are listed, and added words can be removed", async (e2e) => {
  const { page, screenshot } = e2e;
  const openTab = (name: string) => page.getByRole("tab", { name }).click();
  await signIn(page, "ben");
  await openDetails(page);
  await press(page, "Vocab");
  await page.getByRole("tab", { name: "VOCAB", selected: true, exact: true }).waitFor();
  await page.getByRole("button", { name: "vaca" }).waitFor();
  await screenshot("vocabulary-words");
  const tabsPlace = () => page.getByRole("tablist").last().boundingBox();
  const tabsWere = await tabsPlace();
  await openTab("ADDED VOCAB");
  await page.getByText("oh; oh dear").waitFor();
  await page.waitForTimeout(500);
  expect(await tabsPlace()).toEqual(tabsWere);
  await page.getByRole("tab", { name: "VOCAB", exact: true }).click();
  await page.getByRole("button", { name: "vaca" }).waitFor();
  await page.mouse.move(100, 600);
  await page.mouse.wheel(0, 1200);
  const word = page.getByRole("button", { name: /^zapato/ });
  await word.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  const place = await word.boundingBox();
  await word.click();
  await page.getByRole("heading", { name: "zapato", exact: true }).waitFor();
  await page.getByRole("button", { name: "Back" }).last().click();
  await word.waitFor();
  await vi.waitFor(async () => expect(await word.boundingBox()).toEqual(place), 3000);
  await openTab("DIALOGUE");
  await page.getByText("There's a cat on the sofa.").waitFor();
  await screenshot("vocabulary-dialogue");
  await openTab("ADDED VOCAB");
  await page.getByText("mum; mom").click();
  await page.getByRole("img", { name: "Added words: 11" }).waitFor();
  await press(page, "Remove");
  await page.getByRole("img", { name: "Added words: 10" }).waitFor();
  await page.getByRole("button", { name: "Back" }).last().click();
  await page.getByText("mum; mom").waitFor({ state: "hidden" });
  await press(page, "Edit");
  await page.getByRole("button", { name: "Delete" }).first().click();
  await screenshot("vocabulary-editing");
  await page.getByText("oh; oh dear").waitFor();
  await page.getByText("Delete", { exact: true }).click();
  await page.getByText("oh; oh dear").waitFor({ state: "hidden" });
});

e2eTest("a word removed on its own page disappears from the vocabulary list", async (e2e) => {
  const { page } = e2e;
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
  await page.getByRole("button", { name: "zapatos" }).waitFor();
});

e2eTest(
  "in landscape, learners can scroll to the messages below the word list",
  async ({ page, standin }) => {
    // The app has to download the captions of an edited video again.
    standin.control.edit("es-en", "content", 103);
    standin.control.injectFault("get-captions-by-ids", { kind: "refuse" });
    await signIn(page, "ana");
    await openDetails(page);
    await press(page, "Vocab");
    await press(page, "Try again");
    await page.getByRole("button", { name: "vaca" }).waitFor();

    await page.getByRole("tab", { name: "ADDED VOCAB" }).click();
    const message = page.getByText("Encountered an unfamiliar word while watching?");
    await message.scrollIntoViewIfNeeded();
    await expectAboveEdge(message);
  },
  { viewport: LANDSCAPE },
);
