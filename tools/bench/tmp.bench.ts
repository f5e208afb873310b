/*
 * Prints how long four steps of the catalogue take on filled tables, without holding them to a
 * limit.
 */
import { installDatabase } from "@/database/testing/installDatabase";
import { fillCatalogue } from "./explore.bench";
import { sortedFromLevel } from "@/catalogue/lists/listChoices";
import { Catalogue } from "@/catalogue/explore/Catalogue";
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { ExploreController } from "@/catalogue/explore/ExploreController";
/**
 * Prints the fastest of nine runs, because interruptions can only add time: a best run of 8.04 ms
 * prints as 8.0.
 */
const time = async (name: string, work: () => unknown) => {
  const times = [];
  for (let i=0;i<9;i++){ const s = performance.now(); await work(); times.push(performance.now()-s); }
  console.log(name, Math.min(...times).toFixed(1));
};
test("x", async () => {
  await installDatabase(); await fillCatalogue(10000); await GenresLoader.getInstance().init();
  // Loaded once outside the timing, for the last two steps, which work on it in memory.
  const c = await Catalogue.load([sortedFromLevel(1)]);
  await time("catalogue", async () => Catalogue.load([sortedFromLevel(1)]));
  await time("all", async () => new ExploreController({difficulty:[], level:1, progress: "ContentFilterProgressALL", sorting:"ContentFilterSortingRECOMMENDED"} as never).loadAllSections());
  await time("genres", () => GenresLoader.getInstance().allTopics.map(({id}) => c.ofGenre("topic", id)));
  // Sorts a copy, because sort works in place and later runs would otherwise get a sorted list.
  await time("newest", () => [...c.entities].sort((a,b) => b.content!.published! - a.content!.published!));
});
