/*
 * Takes links from the web, from push notifications and from inside the app, and opens the page
 * they point to. A link is opened at once if it can be, and otherwise kept in a single waiting
 * slot until `proceedWaiting` is called. Before a route runs, the link's kind is read, the
 * learner's pages must be present and the language pair may be changed; links for resetting a
 * password skip these checks. A navigator has to be set before `proceedLink`, which otherwise logs
 * an error and drops the link.
 */
import { AuthorizationChecker } from "@/api/AuthorizationChecker";
import { ErrorManager } from "@/api/ErrorManager";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { LogFactory } from "@/core/logging/LogFactory";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { PlayerStarterManager } from "@/player/PlayerStarterManager";
import { changeToLinkLanguage } from "./changeToLinkLanguage";
import { findLinkedItem } from "./findLinkedItem";
import {
  DeepLinkingEventType,
  isWebLink,
  kindOfLink,
  linkForLog,
  linkToContent,
  resetCodeOf,
} from "./webLink";

interface ContentLinkOptions {
  /** Stores the link for later, even if it could be opened now. */
  forceWaiting?: boolean;
}

type Route = (link: string, navigator: AppNavigator) => Promise<void>;

/**
 * `void` discards what `log` returns, so a route can leave early with `return logError(...)`.
 */
const logError = (message: string, tag: LogTag) =>
  void new ErrorManager(message).log([LogTag.DEEP_LINKING, tag]);

/**
 * The `Record` type makes the compiler demand a route for each kind, so a new kind can't be added
 * without one.
 */
const ROUTES: Record<DeepLinkingEventType, Route> = {
  async [DeepLinkingEventType.PLAY](link, navigator) {
    // `findLinkedItem` has already logged the reason when it returns nothing, so the route just
    // ends.
    const tag = await findLinkedItem(link, navigator);
    if (tag) await new PlayerStarterManager(navigator).startModal(tag);
  },
  async [DeepLinkingEventType.COURSES](_link, navigator) {
    // The course number in the link isn't used: the index of courses opens if there is a course
    // for the learner's level.
    const levels = DifficultyLevelManager.getLevelPairs(User.getCurrent().level);
    if (await new CoursesFetcher(levels).isAnyCourseExists()) navigator.go(PAGES.COURSES.INDEX);
  },
  async [DeepLinkingEventType.DETAILS](link, navigator) {
    const tag = await findLinkedItem(link, navigator);
    if (tag) navigator.go(PAGES.CONTENT.STACK, { tag });
  },
  async [DeepLinkingEventType.RESET_PASSWORD](link, navigator) {
    const code = resetCodeOf(link);
    if (!code) return logError("Reset password code is missing in the link", LogTag.AUTH);
    // `follow` doesn't check the sign-in state for this kind, so it is checked here.
    if (await AuthorizationChecker.isUserAuthorized()) {
      return logError("Can't open change password form for already authorized user", LogTag.AUTH);
    }
    navigator.go(PAGES.AUTH.CHANGE_PASSWORD, { code });
  },
  async [DeepLinkingEventType.UNDEFINED](link) {
    const message = `Can't recognize deep linking type for link: ${linkForLog(link)}`;
    LogFactory.getOuter().warning(message, [LogTag.DEEP_LINKING]);
  },
};

/** Opens the right page of the app for web links and notifications. */
export class DeepLinkingManager {
  private appNavigator: AppNavigator | undefined;
  /**
   * Holds one link at most: a newer waiting link replaces the older one.
   */
  private waitingLink: string | undefined;

  static getInstance(): DeepLinkingManager {
    return instance;
  }

  setAppNavigator(appNavigator: AppNavigator): this {
    this.appNavigator = appNavigator;
    return this;
  }

  /** Call it when the navigator's pages are closed, so that links wait for the next navigator. */
  releaseAppNavigator(appNavigator: AppNavigator): void {
    // The comparison matters if a new navigator was set before the old one is released: the new
    // one then stays.
    if (this.appNavigator === appNavigator) this.appNavigator = undefined;
  }

  async proceedLink(link: string): Promise<void> {
    const navigator = this.appNavigator;
    if (!navigator) {
      const message = "Can't proceed universal link because AppNavigator is not set";
      return logError(message, LogTag.NAVIGATION);
    }
    const hasToWait = isWebLink(link) && !(await this.follow(link, navigator));
    // Opening some other link leaves the waiting one alone. A waiting link is cleared only once it
    // has been dealt with itself.
    if (hasToWait) this.waitingLink = link;
    else if (this.waitingLink === link) this.waitingLink = undefined;
  }

  async proceedWaiting(): Promise<void> {
    if (this.waitingLink) await this.proceedLink(this.waitingLink);
  }

  /**
   * Without a navigator the link waits, whereas `proceedLink` would log an error and lose it.
   */
  async proceedPushNotificationLink(link: string): Promise<void> {
    if (this.appNavigator) await this.proceedLink(link);
    else this.waitingLink = link;
  }

  async proceedContent(
    languagePart: string,
    contentId: number,
    { forceWaiting }: ContentLinkOptions = {},
  ): Promise<void> {
    // For "ja/english" and 12 the link ends in "/handle-redirect/ja/english/play/12", which
    // `kindOfLink` recognizes as PLAY.
    const link = linkToContent(languagePart, contentId);
    if (this.appNavigator && !forceWaiting) await this.proceedLink(link);
    else this.waitingLink = link;
  }

  /** Returns false if the link has to wait for the pages of a signed-in learner. */
  private async follow(link: string, navigator: AppNavigator): Promise<boolean> {
    const kind = kindOfLink(link);
    if (kind !== DeepLinkingEventType.RESET_PASSWORD) {
      const isSignedIn = navigator.hasRoute(PAGES.MODAL.PLAYER);
      // The player's route serves as the sign that the learner's pages exist. While the language
      // is loading the link waits too.
      if (!isSignedIn || CurrentLanguageStore.getState().isLoading) return false;
      const language = await changeToLinkLanguage(link, navigator);
      // After a change of language, the rebuilt pages open the link. If the change has failed, the
      // link is dropped: it would only fail again.
      if (language !== "kept") return language === "failed";
    }
    await ROUTES[kind](link, navigator);
    return true;
  }
}

/**
 * Created after the class, which must exist first. `getInstance` reads it when called, not when
 * the class is defined.
 */
const instance = new DeepLinkingManager();
