import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import type { KeptRecordings } from "../playback/KeptRecordings";
import {
  AbstractPlayerController,
  type PlaybackState,
  type PlayerEnds,
} from "./AbstractPlayerController";

/** The learner's choices that also apply to the next caption. */
export type KeptState = Pick<PlaybackState, "isRepeating" | "rate">;

/** Plays the section of an item in which one caption is spoken. */
export class CaptionPlayerController extends AbstractPlayerController {
  constructor(
    content: ContentType,
    { startTime, stopTime }: CaptionType,
    kept: KeptState,
    private readonly recordings: KeptRecordings,
    ends: PlayerEnds,
  ) {
    const start = startTime ?? 0;
    const part = { start, duration: (stopTime ?? start) - start };
    super(content, content.type === "audio" ? "audio" : "video", part, ends);
    this.state.setState(kept);
  }

  protected override getAudioLink(): Promise<string> {
    return this.recordings.linkOf(this.content.id);
  }

  protected repeatAtEnd(): boolean {
    const { isRepeating } = this.state.getState();
    if (isRepeating) inBackground(this.playFrom(0), [LogTag.PLAYER]);
    return isRepeating;
  }
}
