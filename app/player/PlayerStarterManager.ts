import { inBackground } from "@/api/inBackground";
import { RecentlyUsedManager } from "@/catalogue/recentlyUsed/RecentlyUsedManager";
import { InstabugManager } from "@/core/logging/InstabugManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import type { StartOptions } from "@/core/routes/RouteParams";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import type { CaptionType } from "@/database/captions/CaptionType";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { RateAppManager } from "@/learning/rateApp/RateAppManager";
import { timers } from "@/platform/timers";

/** Side effects of starting an item. */
interface StartEffects {
  earnPoints?: boolean;
  isEngageRateApp?: boolean;
  isTrackAsRecentlyUsed?: boolean;
}

const ALL_EFFECTS: StartEffects = {
  earnPoints: true,
  isEngageRateApp: true,
  isTrackAsRecentlyUsed: true,
};

/**
 * In milliseconds. `AppNavigator.currentPage` is set after this time: the player's own pages also
 * set it when they open, and would overwrite the value.
 */
const MARKER_DELAY = 500;

const log = (text: string) => void LogFactory.getOuter().log(text, [LogTag.PLAYER]);

/** Opens the player from a page. */
export class PlayerStarterManager {
  constructor(
    private readonly appNavigator: AppNavigator,
    private readonly options?: StartOptions,
  ) {}

  async start(entityTag: string, effects: StartEffects = ALL_EFFECTS): Promise<void> {
    log(`Start playing content: ${entityTag}`);
    this.apply(effects, entityTag);
    this.appNavigator.go(PAGES.PLAYER.STACK, { entityTag, options: this.options });
    timers.after(MARKER_DELAY, () => {
      AppNavigator.currentPage = PAGES.ANCHOR_HELPERS.PLAYER;
    });
    const user = User.getCurrent();
    if (user.role.isGuest()) return;
    InstabugManager.setBasicUserData(user, [{ title: "Tag", value: entityTag }]);
  }

  /** Plays the sentences in which a word is used. */
  async startPlayCaptions(
    definitionId: number,
    initialCaption: CaptionType,
    captions: readonly CaptionType[],
  ): Promise<void> {
    log(`Start playing captions: ${captions.map(({ id }) => id).join(",")}`);
    this.appNavigator.go(PAGES.PLAYER.STACK, { initialCaption, captions, definitionId });
  }

  /** Opens the player above the tabs, for web links that open the app. */
  async startModal(entityTag: string): Promise<void> {
    log(`Start playing content in modal: ${entityTag}`);
    this.appNavigator.setAnchor(PAGES.EXPLORE.INDEX).go(PAGES.MODAL.PLAYER, { entityTag });
  }

  private apply(effects: StartEffects, entityTag: string): void {
    if (effects.isEngageRateApp) new RateAppManager().engageContentWatched();
    if (effects.earnPoints)
      inBackground(EarnPointsManager.getInstance().contentStartPlay(), [LogTag.PLAYER]);
    if (effects.isTrackAsRecentlyUsed) {
      inBackground(new RecentlyUsedManager().add(entityTag), [LogTag.PLAYER]);
    }
  }
}
