import { inBackground } from "@/api/inBackground";
import { ListQueueManager } from "@/catalogue/queue/ListQueueManager";
import { ChannelVideoManagerFactory } from "@/content/channel/ChannelVideoManagerFactory";
import { attempt } from "@/core/logging/attempt";
import type { DailyGoalParams } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import type { DailyGoalData } from "@/core/stores/DailyGoalStore";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { timers } from "@/platform/timers";
import { DailyPointsSaver } from "@/sync/dailyGoal/DailyPointsSaver";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { SyncUnit } from "@/sync/SyncUnit";
import { NotificationManager } from "../reminders/NotificationManager";
import { chooseActionButtons, type DailyGoalActionButtonsType } from "./actionButtons";
import { DailyGoalManager } from "./DailyGoalManager";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { EarnPointsManager } from "./EarnPointsManager";

/** The points since the last daily-goal page, and the progress that this page showed. */
export type NewPoints = Pick<DailyGoalData, "lastGainedPoints" | "lastProgress">;

export interface NextSteps {
  buttons: DailyGoalActionButtonsType;
  /** False if nothing is left for a quiz. */
  isQuizLeft: boolean;
  /** The next item to play. */
  next: Entity | undefined;
}

/** In milliseconds. After this time, the page shows the data on this device. */
const LONGEST_WAIT = 5000;
const LEARNED = 100;
const TAGS = [LogTag.DAILY_GOAL];

/**
 * Loads the data of the daily-goal page, which is shown after an item or a quiz: today's points and
 * the next steps.
 */
export class DailyGoalController {
  constructor(private readonly page: DailyGoalParams) {}

  async loadEntity(): Promise<Entity | undefined> {
    const entity = await EntityCreator.getByTag(this.page.entityTag ?? undefined);
    if (entity) entity.parentCourseId = this.page.options?.parentCourseId;
    return entity;
  }

  /** Sends the new points. A late response still updates `DailyGoalStore`. */
  async syncAndLoad(): Promise<NewPoints> {
    const earned = EarnPointsManager.getInstance();
    const lastGainedPoints = earned.getEarnedPoints();
    earned.complete();
    const sync = SynchronizeManager.getInstance();
    const exchange = attempt("Syncing the points", async () => {
      // Earned points are stored already. If there are none, the server gets a row with 0 points.
      if (lastGainedPoints === 0) await new DailyPointsSaver().save([0]);
      await sync.sync(SyncSpot.DAILY_GOAL);
    });
    await Promise.race([exchange, timers.wait(LONGEST_WAIT)]);
    inBackground(sync.syncUnit(SyncUnit.PROGRESS), TAGS);
    await new DailyGoalManager().showToday();
    const calculator = DailyGoalProgressCalculator.getInstance();
    const lastProgress = calculator.getLastProgress();
    await calculator.complete();
    // The reminders say how many points are missing today.
    inBackground(NotificationManager.updateReminders(), TAGS);
    return { lastGainedPoints, lastProgress };
  }

  async loadNextSteps(entity: Entity): Promise<NextSteps> {
    const { isFromQuiz = true, options, quizProgress = 0 } = this.page;
    const informer = EntityInformer.create(entity);
    const addedWords = new ChannelVideoManagerFactory().getVocabManager(entity);
    const buttons = chooseActionButtons({
      isFromQuiz,
      isFromCourse: Boolean(entity.parentCourseId),
      isEntityHasLesson: informer.isHasLesson(),
      lessonWasWatched: options?.isUseLesson ?? false,
      areFeaturedExist: !addedWords || (await addedWords.isAnyFeaturedDefinitionExists()),
      areButtonsSwap: quizProgress >= LEARNED,
    });
    const nextTag = informer.isCanBePlayed()
      ? ListQueueManager.getInstance().getNextPlayableEntityTag(entity.getTag())
      : undefined;
    const next = await EntityCreator.getByTag(nextTag);
    return { buttons, isQuizLeft: informer.isHasItems(), next };
  }
}
