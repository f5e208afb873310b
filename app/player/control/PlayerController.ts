import { inBackground } from "@/api/inBackground";
import { ContentStatusManager } from "@/content/watching/ContentStatusManager";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { clock } from "@/platform/clock";
import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import { EntityLoader } from "../captions/EntityLoader";
import { AbstractPlayerController, type PlayerEnds } from "./AbstractPlayerController";
import { PlayerPagePositioner } from "./PlayerPagePositioner";

interface PlayerControllerOptions extends PlayerEnds {
  /** Plays the lesson about the item: a separate video without captions. */
  isLesson?: boolean;
  /** Pauses at the end of each caption until the learner continues. Only for audio. */
  isUseAutoPause?: boolean;
}

const PAGE_OVERLAP = 0.3;
const NO_PAGE = -1;
/**
 * In milliseconds. If a page turn is due within this time, a timer turns the page. Otherwise, the
 * next position report checks again.
 */
const NEXT_REPORT = 100;
/** In milliseconds. Presses this soon after an automatic pause are ignored. */
const REACTION_TIME = 300;

const partOf = ({ startPosition, duration }: ContentType) => ({
  start: startPosition ?? 0,
  duration: duration ?? 0,
});

/** Plays an item and shows the page of the caption that is spoken. */
export class PlayerController extends AbstractPlayerController {
  readonly isAutoPauseUsed: boolean;
  private positioner = new PlayerPagePositioner([]);
  private lastAutoPausedPage = NO_PAGE;
  /** When the last automatic pause started or ended. */
  private autoPauseChangedAt = 0;
  private turn: Timer | undefined;

  constructor(content: ContentType, options: PlayerControllerOptions = {}) {
    const { isLesson = false, isUseAutoPause = false } = options;
    const isVideo = content.type !== "audio" || (isLesson && Boolean(content.lessonId));
    // Only the video player knows the duration of a lesson.
    const part = isLesson ? { start: 0, duration: 0 } : partOf(content);
    super(content, isVideo ? "video" : "audio", part, options);
    this.isAutoPauseUsed = isUseAutoPause && !isVideo;
    this.listener.addReadyDispatcher(() => {
      inBackground(new ContentStatusManager(content.id).markAsWatched(isLesson), [LogTag.PLAYER]);
    });
  }

  /** Returns the captions without their words: a long recording has tens of thousands. */
  async loadCaptions(): Promise<CaptionType[]> {
    const captions = await new EntityLoader().loadContentCaptions(this.content, false);
    this.positioner = new PlayerPagePositioner(captions, PAGE_OVERLAP, this.part.start);
    return captions;
  }

  /** Returns the IDs of the words that the learner has added from this item. */
  loadHighlightedDefinitionIDs(): Promise<number[]> {
    return new VocabFetcher().fetchDefinitionIDs(User.getCurrent().id, this.content.id);
  }

  onNextPageCall(): void {
    this.jumpToPage(this.state.getState().page + 1);
  }

  onPrevPageCall(): void {
    this.jumpToPage(this.state.getState().page - 1);
  }

  override play(): void {
    if (this.state.getState().isAutoPaused) this.autoPauseChangedAt = clock.now();
    super.play();
  }

  /**
   * Ignores presses right after an automatic pause has started or ended. A press that was meant to
   * pause would start the next caption, and the second tap of a double tap would pause it again.
   */
  override togglePlay(): void {
    if (clock.now() - this.autoPauseChangedAt >= REACTION_TIME) super.togglePlay();
  }

  override onSeek(position: number): void {
    super.onSeek(position);
    const page = this.positioner.getPageIndex(position);
    if (page !== NO_PAGE) this.state.setState({ page });
  }

  override unload(): void {
    timers.cancel(this.turn);
    super.unload();
  }

  protected override followState(isPlaying: boolean): void {
    super.followState(isPlaying);
    if (!isPlaying) timers.cancel(this.turn);
  }

  protected override followPages(position: number): void {
    timers.cancel(this.turn);
    const { page, isRepeating } = this.state.getState();
    const next = this.positioner.getPageIndex(position);
    if (next === NO_PAGE || next === page) {
      this.wakeAt(this.positioner.getTurn(next + 1), position);
      return;
    }
    const isPauseDue = this.isAutoPauseUsed && this.lastAutoPausedPage !== next;
    const end = this.positioner.getStop(page);
    // The next page may appear early, but repeating or pausing waits for the end of the caption.
    if ((isPauseDue || isRepeating) && position < end) this.wakeAt(end, position);
    else if (isPauseDue) this.pauseBefore(next);
    else if (isRepeating) this.playPage(page);
    else this.state.setState({ page: next });
  }

  protected override playFrom(position: number): Promise<void> {
    // The timer belongs to the previous position.
    timers.cancel(this.turn);
    return super.playFrom(position);
  }

  protected repeatAtEnd(): boolean {
    const { isRepeating, page } = this.state.getState();
    if (isRepeating) this.playPage(page);
    return isRepeating;
  }

  /** Pauses before `page`, so that the previous caption stays until the learner continues. */
  private pauseBefore(page: number): void {
    this.lastAutoPausedPage = page;
    this.autoPauseChangedAt = clock.now();
    this.pause();
    this.state.setState({ isAutoPaused: true });
  }

  /** Calls `followPages` at position `next` if the next position report would come too late. */
  private wakeAt(next: number | undefined, position: number): void {
    if (next === undefined) return;
    const wait = ((next - position) / this.state.getState().rate) * 1000;
    if (wait < NEXT_REPORT) this.turn = timers.after(wait, () => this.followPages(next));
  }

  private jumpToPage(page: number): void {
    const count = this.positioner.getPagesCount();
    if (count > 1) this.playPage((page + count) % count);
  }

  private playPage(page: number): void {
    const position = this.positioner.getStart(page);
    this.state.setState({ page, position });
    inBackground(this.playFrom(position), [LogTag.PLAYER]);
  }
}
