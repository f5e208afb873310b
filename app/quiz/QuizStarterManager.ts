import { inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import { RecentlyUsedManager } from "@/catalogue/recentlyUsed/RecentlyUsedManager";
import { ChannelVideoManagerFactory } from "@/content/channel/ChannelVideoManagerFactory";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import type { QuizParams, StartOptions } from "@/core/routes/RouteParams";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";

/**
 * In milliseconds. `currentPage` is set after this time: the quiz's own pages also set it when they
 * open, and would overwrite the value.
 */
const MARKER_DELAY = 500;

/** Opens a quiz. While the quiz is open, returning to the app doesn't start a sync. */
export class QuizStarterManager {
  constructor(
    private readonly appNavigator: AppNavigator,
    private readonly options?: StartOptions,
  ) {}

  /** Opens the quiz of an item, or shows an alert if the learner has to add words from it first. */
  async startWithEntity(entity: Entity): Promise<void> {
    new TypingQuestionsSettingsManager(SettingsFactory.quizSettings()).updateSettings();
    const tag = entity.getTag();
    LogFactory.getOuter().log(`Start quiz: ${tag}`, [LogTag.QUIZ]);
    const refusal = await this.getRefusal(entity);
    if (refusal) return QVAlert.show(refusal);

    this.tellBugReporter(entity);
    inBackground(new RecentlyUsedManager().add(tag), [LogTag.QUIZ]);
    this.open({ entityTag: tag, options: this.options });
    timers.after(MARKER_DELAY, () => {
      const isLeft = SyncStateStore.getState().isForegroundSyncAllowed;
      if (!isLeft) AppNavigator.currentPage = PAGES.ANCHOR_HELPERS.QUIZ;
    });
    SyncStateStore.getState().setIsForegroundSyncAllowed(false);
  }

  /** Opens a quiz that a developer has put together. */
  startWithEvents(
    events: NonNullable<QuizParams["events"]>,
    entityTag: string | null = null,
  ): void {
    SyncStateStore.getState().setIsForegroundSyncAllowed(false);
    this.appNavigator.go(PAGES.QUIZ.STACK, { entityTag, events, options: this.options });
  }

  /**
   * Returns an explanation if there is no quiz yet: channel content needs a word that the learner
   * has added from it.
   */
  private async getRefusal(entity: Entity): Promise<string | undefined> {
    const addedWords = new ChannelVideoManagerFactory().getVocabManager(entity);
    if (!addedWords || (await addedWords.isAnyFeaturedDefinitionExists())) return undefined;
    return _("Unlock the quiz by adding words while watching the video by clicking on words.");
  }

  private open(params: QuizParams): void {
    const { useSpecificOpenPageName, isReplaceCurrentPage } = this.options?.navigationOptions ?? {};
    const page = (useSpecificOpenPageName ?? PAGES.QUIZ.STACK) as typeof PAGES.QUIZ.STACK;
    if (isReplaceCurrentPage) this.appNavigator.replace(page, params);
    else this.appNavigator.go(page, params);
  }

  private tellBugReporter(entity: Entity): void {
    const user = User.getCurrent();
    InstabugManager.showWelcome(user.id);
    if (user.role.isGuest()) return;
    InstabugManager.setBasicUserData(user, [
      { title: "Title", value: entity.getTitle() ?? "N/A" },
      { title: "Tag", value: entity.getTag() },
    ]);
  }
}
