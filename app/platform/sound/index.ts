import { files } from "../files";
import type { Sound, SoundEvents, Sounds } from "./types";

const errorOf = (element: HTMLAudioElement) =>
  new Error(`The sound can't be played: ${element.error?.message || element.error?.code}`);

function whenLoaded(element: HTMLAudioElement): Promise<void> {
  return new Promise((resolve, reject) => {
    element.oncanplay = () => resolve();
    element.onerror = () => reject(errorOf(element));
  });
}

/** Ignores the error with which browsers report that `pause` or a jump has interrupted `play`. */
function ignoreOvertaken(error: Error): void {
  if (error.name !== "AbortError") throw error;
}

async function open(address: string, { onEnd, onError }: SoundEvents = {}): Promise<Sound> {
  const element = new Audio(address);
  await whenLoaded(element);
  element.oncanplay = null;
  element.onerror = () => onError?.(errorOf(element));
  element.onended = () => onEnd?.();

  return {
    position: () => element.currentTime,
    duration: () => (Number.isFinite(element.duration) ? element.duration : 0),
    play: () => element.play().catch(ignoreOvertaken),
    pause: () => element.pause(),
    async seekTo(seconds) {
      element.currentTime = seconds;
    },
    setRate(rate) {
      element.playbackRate = rate;
    },
    setVolume(volume) {
      element.volume = volume;
    },
    release() {
      element.onerror = null;
      element.onended = null;
      element.pause();
      element.removeAttribute("src");
      // Without this, the browser keeps the sound in memory.
      element.load();
    },
  };
}

export const sounds: Sounds = {
  load: async (path, events) => open(await files.addressOf(path), events),
  // In browsers, importing a packaged file returns its address.
  loadAsset: (asset, events) => open(`${asset}`, events),
};
