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
import { waitForSavedAnswers } from "../results/waitForSavedAnswers";

export interface QuizOutcome {
  entity: Entity;
  /** Undefined if the server doesn't return it in time. */
  progress?: EntityProgress;
  /** Whether the learner has reached 100% with this quiz. */
  isCompleted: boolean;
}

const ALL = 100;
/**
 * In milliseconds. After this time, the results are shown without the new progress. The answers are
 * stored on the device anyway.
 */
const LONGEST_WAIT = 8000;

/**
 * Syncs the answers and returns the learner's new progress. Returns undefined if the item doesn't
 * exist any more.
 */
export async function loadQuizOutcome(tag: string | null): Promise<QuizOutcome | undefined> {
  await waitForSavedAnswers();
  // Counts what is due here, because the sync below only does so if it reaches the server.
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

/** Sends the answers to the server, which then calculates the learner's progress. */
async function exchangeResults(entity: Entity): Promise<EntityProgress | undefined> {
  try {
    const sync = SynchronizeManager.getInstance();
    await sync.syncUnit(SyncUnit.VOCAB);
    await sync.syncUnit(SyncUnit.FLUENCY);
    const kind = entity.getTypeString(true) ?? "";
    const response = await ApiAccessProgress.getProgress(entity.getId(), kind);
    if (!response?.progress) throw new Error("The answer has no progress");
    ProgressStore.getState().setProgress({ [entity.getTag(true)]: response.progress });
    return response.progress;
  } catch (error) {
    new ErrorManager(error).log([LogTag.QUIZ]);
    return undefined;
  }
}
