/*
 * Follows the shared sender through one sequence of views, in which each step builds on the batch
 * that the previous steps left.
 */
import { NeedToImplement } from "@/core/NeedToImplement";
import { PAGES } from "@/core/routes/PAGES";
import { EntityType } from "@/core/shared/EntityType";
import { ThumbnailEventSender } from "./ThumbnailEventSender";

test("posters are reported once the learner has seen 20 or leaves the tab", () => {
  const handOn = vi.spyOn(NeedToImplement, "show");
  const sender = ThumbnailEventSender.getInstance();
  const see = (count: number, type = EntityType.VIDEO) => {
    for (let id = 1; id <= count; id += 1) sender.addEntity({ type, getId: () => id });
  };
  // No section is set yet, so these 20 are ignored.
  see(20);
  sender.setSection(PAGES.EXPLORE.INDEX);
  see(20, EntityType.VOCAB);
  see(19);
  // The same 19 IDs are duplicates, so the batch stays at 19.
  see(19);
  expect(handOn).not.toHaveBeenCalled();
  // Only ID 20 is new. It fills the batch, which is then handed on and emptied.
  see(20);
  expect(handOn).toHaveBeenCalledTimes(1);
  see(1);
  sender.setSection(PAGES.PROFILE);
  expect(handOn).toHaveBeenCalledTimes(2);
});
