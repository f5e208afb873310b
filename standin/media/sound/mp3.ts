/*
 * All recordings have the same MP3 format: 24 kHz, mono, 32 kbit/s, and no bit reservoir, so that
 * no frame depends on the one before. Recordings can therefore be cut and joined between any two
 * frames.
 */
export const FRAME_SECONDS = 0.024;
export const FRAME_BYTES = 96;
/** Options for sox: raw samples without a file header, as lame reads them. */
export const RAW = ["-t", "raw", "-r", "24000", "-e", "signed", "-b", "16", "-c", "1", "-L", "-"];
export const LAME_OPTIONS = [
  ...["-r", "-s", "24", "--bitwidth", "16", "--signed", "--little-endian", "-m", "m"],
  ...["--cbr", "-b", "32", "--resample", "24", "--nores", "-q", "2", "-t", "--quiet", "-", "-"],
];

const HEADER = [0xff, 0xf3, 0x44, 0xc4];
/** The table of contents needs a larger frame, so its header says 64 kbit/s. */
const CONTENTS_HEADER = [0xff, 0xf3, 0x84, 0xc4];
const CONTENTS_BYTES = 192;
const CONTENTS_PLACE = 13;
const HAS_FRAMES_BYTES_AND_PLACES = 7;

export const silence = (frames: number): Uint8Array => {
  const bytes = new Uint8Array(frames * FRAME_BYTES);
  for (let frame = 0; frame < frames; frame++) bytes.set(HEADER, frame * FRAME_BYTES);
  return bytes;
};

/** Turns frames into a file with a table of contents, without which phones can't seek. */
export function mp3File(frames: Uint8Array): Uint8Array {
  const file = Buffer.alloc(CONTENTS_BYTES + frames.length);
  file.set(CONTENTS_HEADER);
  let place = file.write("Info", CONTENTS_PLACE, "latin1") + CONTENTS_PLACE;
  place = file.writeUInt32BE(HAS_FRAMES_BYTES_AND_PLACES, place);
  place = file.writeUInt32BE(frames.length / FRAME_BYTES, place);
  place = file.writeUInt32BE(file.length, place);
  for (let percent = 0; percent < 100; percent++) {
    file[place + percent] = Math.floor((percent * 256) / 100);
  }
  file.set(frames, CONTENTS_BYTES);
  return file;
}
