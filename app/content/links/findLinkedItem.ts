import { ErrorManager } from "@/api/ErrorManager";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { withLoader } from "@/core/navigator/withLoader";
import { LogTag } from "@/core/shared/LogTag";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { ContentTag } from "@/database/entities/tags";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { linkForLog, tagOfLink } from "./webLink";

/**
 * In milliseconds. A sync that takes longer is aborted, and then the link usually can't be opened.
 */
const LONGEST_WAIT = 30_000;

const isHere = async (tag: string) => Boolean((await EntityCreator.getByTag(tag))?.getId());

/** Returns the tag of the linked item. If the item isn't on the device yet, syncs first. */
export async function findLinkedItem(
  link: string,
  navigator: AppNavigator,
): Promise<ContentTag | undefined> {
  const tag = tagOfLink(link);
  if (!tag) {
    const message = `Can't recognize entity for link: ${linkForLog(link)}`;
    new ErrorManager(message).log([LogTag.DEEP_LINKING]);
    return undefined;
  }
  if (await isHere(tag)) return tag;
  const isHereNow = await withLoader(navigator, async () => {
    await SynchronizeManager.getInstance().sync(SyncSpot.CONTENT, { timeoutMS: LONGEST_WAIT });
    return isHere(tag);
  });
  if (isHereNow) return tag;
  const message = `Can't find entity by universal link even after sync completed: ${linkForLog(link)}`;
  new ErrorManager(message).log([LogTag.DEEP_LINKING, LogTag.SYNC]);
  return undefined;
}
