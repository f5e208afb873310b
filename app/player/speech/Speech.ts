import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import {
  isSameSpeech,
  NO_AUDIO_FILE_ID,
  type SpeechData,
  SpeechPlayMode,
  SpeechStore,
} from "@/core/stores/SpeechStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files";
import { sounds } from "@/platform/sound";
import { textToSpeech } from "@/platform/textToSpeech";
import { SpeechDownloader } from "./SpeechDownloader";
import { SpeechPathResolver } from "./SpeechPathResolver";

const SPEEDS = {
  normal: {
    loading: SpeechPlayMode.LOADING_NORMAL,
    playing: SpeechPlayMode.PLAY_NORMAL,
    recordingRate: 1,
    voiceRate: 1,
  },
  slow: {
    loading: SpeechPlayMode.LOADING_SLOW,
    playing: SpeechPlayMode.PLAY_SLOW,
    recordingRate: 0.7,
    voiceRate: 0.6,
  },
};

type Speed = (typeof SPEEDS)["normal" | "slow"];

interface SpeechOptions {
  /** Stays silent if the text is a single letter without a recording. */
  disallowLetters?: boolean;
}

/**
 * Pronounces words and sentences, one at a time: plays the recording or, if there is none, uses
 * text-to-speech. `SpeechStore` contains the text that is being played.
 */
export class Speech {
  private static readonly instance = new Speech();
  private readonly paths = new SpeechPathResolver();
  private readonly downloader = new SpeechDownloader();
  private current = new AbortController();

  static getInstance(): Speech {
    return Speech.instance;
  }

  /**
   * Resolves when playback has ended, failed or been stopped. Does nothing if the same text is
   * already being played.
   */
  async play(data: SpeechData, isNormalSpeed = true, options: SpeechOptions = {}): Promise<void> {
    const { data: said } = SpeechStore.getState();
    if (said && isSameSpeech(said, data)) return;
    this.stop();
    SpeechStore.setState({ data });
    const { signal } = this.current;
    const stopped = new Promise<void>((resolve) => {
      signal.addEventListener("abort", () => resolve());
    });
    const speed = isNormalSpeed ? SPEEDS.normal : SPEEDS.slow;
    try {
      await Promise.race([this.say(data, speed, options, signal), stopped]);
    } catch (error) {
      new ErrorManager(error).log([LogTag.SPEAKER]);
    }
    if (!signal.aborted) this.stop();
  }

  stop(): void {
    this.current.abort();
    this.current = new AbortController();
    textToSpeech.stop();
    SpeechStore.setState({ data: undefined, mode: SpeechPlayMode.NONE });
  }

  private async say(
    data: SpeechData,
    speed: Speed,
    { disallowLetters = false }: SpeechOptions,
    signal: AbortSignal,
  ): Promise<void> {
    const recording = await this.findRecording(data.id, speed, signal);
    if (signal.aborted) return;
    SpeechStore.setState({ mode: speed.playing });
    if (recording) return playRecording(recording, speed.recordingRate, signal);
    // In languages such as Chinese, a single character can be a word.
    const isLetter = data.text.length < 2 && !LanguageFactory.getHelper().isWithHieroglyph();
    if (disallowLetters && isLetter) return;
    const { bcp47: language } = LanguageFactory.getCurrent();
    await textToSpeech.speak(data.text, { language, rate: speed.voiceRate });
  }

  private async findRecording(
    id: number,
    { loading }: Speed,
    signal: AbortSignal,
  ): Promise<string | undefined> {
    if (id === NO_AUDIO_FILE_ID) return;
    const path = await this.paths.getItemPath(id);
    if (path || signal.aborted) return path;
    SpeechStore.setState({ mode: loading });
    await this.downloader.downloadAudioItem(id);
    return this.paths.getItemPath(id);
  }
}

const playRecording = (path: string, rate: number, signal: AbortSignal) =>
  new Promise<void>((onEnd, onError) => {
    const start = async () => {
      // If the device pauses the sound, for example for a call, it counts as ended.
      const events = { onEnd, onError, onPlayingChanged: () => onEnd() };
      const sound = await sounds.load(path, events).catch(async (error) => {
        // A full disk may have truncated the file. Without it, the next press downloads it again.
        await files.delete(path);
        throw error;
      });
      if (signal.aborted) return sound.release();
      signal.addEventListener("abort", () => sound.release());
      sound.setRate(rate);
      await sound.play();
    };
    start().catch(onError);
  });
