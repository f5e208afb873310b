import { EntityInformer } from "@/database/entities/EntityInformer";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";

/** The content that was started, until it plays: it may still turn out that it can't. */
let startedId: number | undefined;

export function expectReward(entityTag: string): void {
  [, startedId] = EntityInformer.typeIdByTag(entityTag);
}

/** Once for each start, though an audio begins anew when its pauses are switched on or off. */
export async function rewardForPlaying(contentId: number): Promise<void> {
  if (contentId !== startedId) return;
  startedId = undefined;
  await EarnPointsManager.getInstance().contentStartPlay();
}
