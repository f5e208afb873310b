import { FRAME_BYTES, FRAME_SECONDS, mp3File, silence } from "./mp3";
import { recordingsOf } from "./Recordings";

export interface Placed {
  /** The id of the recording that begins at `start`. */
  audio: number;
  start: number;
  stop: number;
}

const framesIn = (seconds: number) => Math.round(seconds / FRAME_SECONDS);

/** Joins recordings at their times into one MP3 file, with silence between them. */
export function joinSounds(learnt: string, sounds: Placed[], duration: number): Uint8Array {
  const whole = silence(framesIn(duration));
  for (const { audio, start } of sounds) {
    const recording = recordingsOf(learnt).get(audio);
    const place = framesIn(start) * FRAME_BYTES;
    if (recording) whole.set(recording.subarray(0, whole.length - place), place);
  }
  return mp3File(whole);
}
