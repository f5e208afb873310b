import { ErrorManager } from "@/api/ErrorManager";
import { attempt } from "@/core/logging/attempt";
import { LogTag } from "@/core/shared/LogTag";
import { type EntityProgress, ProgressStore } from "@/core/stores/ProgressStore";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { ProgressFetcher } from "@/database/progress/ProgressFetcher";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { timers } from "@/platform/timers";
import { ApiAccessProgress } from "@/sync/requests/ApiAccessProgress";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { answersSaved } from "../results/answersSaved";

export interface QuizOutcome {
  entity: Entity;
  /** Missing when the server doesn't tell it now. */
  progress?: EntityProgress;
  /** The learner has learned all of the item in this quiz. */
  isCompleted: boolean;
}

const ALL = 100;
/** The answers are on the device already: the learner needn't wait until the server has them. */
const LONGEST_WAIT = 8000;

/** What a quiz has changed. There is no such item any more when nothing comes back. */
export async function loadQuizOutcome(tag: string | null): Promise<QuizOutcome | undefined> {
  await answersSaved();
  // Exchanges count them, too, but the server may be out of reach.
  await attempt("Counting what is due", () => new SystemFlashcardsRefresher().refresh());
  const entity = await EntityCreator.getByTag(tag ?? undefined);
  if (!entity) return undefined;
  const before = await new ProgressFetcher(entity).fetchProgressForEntity();
  const progress = await Promise.race([exchangeResults(entity), timers.wait(LONGEST_WAIT)]);
  if (!progress) return { entity, isCompleted: false };
  const isCompleted =
    EntityInformer.create(entity).isHasProgress() &&
    before.learned < ALL &&
    progress.learned >= ALL;
  return { entity, progress, isCompleted };
}

/** Tells the server of the answers, and asks how far the learner is now: it calculates that. */
async function exchangeResults(entity: Entity): Promise<EntityProgress | undefined> {
  try {
    const sync = SynchronizeManager.getInstance();
    await sync.syncUnit(SyncUnit.VOCAB);
    await sync.syncUnit(SyncUnit.FLUENCY);
    const kind = entity.getTypeString(true) ?? "";
    const answer = await ApiAccessProgress.getProgress(entity.getId(), kind);
    if (!answer?.progress) throw new Error("The answer has no progress");
    ProgressStore.getState().setProgress({ [entity.getTag(true)]: answer.progress });
    return answer.progress;
  } catch (error) {
    new ErrorManager(error).log([LogTag.QUIZ]);
    return undefined;
  }
}
