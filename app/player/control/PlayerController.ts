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
  /** Plays the lesson about the content: a video of its own, without captions. */
  isLesson?: boolean;
  /** An audio stops at the end of each caption until the learner goes on. */
  isUseAutoPause?: boolean;
}

const PAGE_OVERLAP = 0.3;
const NO_PAGE = -1;
/** Reports come more often: only a turn that comes before the next one needs its own timer. */
const NEXT_REPORT = 100;
/** In milliseconds: nobody answers faster to what they see or hear. */
const REACTION_TIME = 300;

const partOf = ({ startPosition, duration }: ContentType) => ({
  start: startPosition ?? 0,
  duration: duration ?? 0,
});

/** Plays a content and turns the pages of its captions with it. */
export class PlayerController extends AbstractPlayerController {
  private readonly isAutoPauseUsed: boolean;
  private positioner = new PlayerPagePositioner([]);
  private lastAutoPausedPage = NO_PAGE;
  /** When an automatic pause began or ended. */
  private autoPauseChangedAt = 0;
  private turn: Timer | undefined;

  constructor(content: ContentType, options: PlayerControllerOptions = {}) {
    const { isLesson = false, isUseAutoPause = false } = options;
    const isVideo = content.type !== "audio" || (isLesson && Boolean(content.lessonId));
    // How long a lesson is, only its video knows.
    const part = isLesson ? { start: 0, duration: 0 } : partOf(content);
    super(content, isVideo ? "video" : "audio", part, options);
    this.isAutoPauseUsed = isUseAutoPause && !isVideo;
    this.listener.addReadyDispatcher(() => {
      inBackground(new ContentStatusManager(content.id).markAsWatched(isLesson), [LogTag.PLAYER]);
    });
  }

  /** Without their words: a long recording has tens of thousands. */
  async loadCaptions(): Promise<CaptionType[]> {
    const captions = await new EntityLoader().loadContentCaptions(this.content, false);
    this.positioner = new PlayerPagePositioner(captions, PAGE_OVERLAP, this.part.start);
    return captions;
  }

  /** The words that the learner added from this content. */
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
   * A press that was meant to pause, just as the caption ended, doesn't start the next one, and the
   * second of a double press on the button that does so, which is gone by then, doesn't pause it.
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
    // The next page may show early, but a caption that is repeated or paused after is heard whole.
    if ((isPauseDue || isRepeating) && position < end) this.wakeAt(end, position);
    else if (isPauseDue) this.pauseBefore(next);
    else if (isRepeating) this.playPage(page);
    else this.state.setState({ page: next });
  }

  protected override playFrom(position: number): Promise<void> {
    // It belongs to the place before.
    timers.cancel(this.turn);
    return super.playFrom(position);
  }

  protected repeatAtEnd(): boolean {
    const { isRepeating, page } = this.state.getState();
    if (isRepeating) this.playPage(page);
    return isRepeating;
  }

  /** The caption that was just heard stays until the learner goes on. */
  private pauseBefore(page: number): void {
    this.lastAutoPausedPage = page;
    this.autoPauseChangedAt = clock.now();
    this.pause();
    this.state.setState({ isAutoPaused: true });
  }

  /** Reports of the position are too far apart to turn a page in time. */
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
