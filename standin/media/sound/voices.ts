import type { Voice } from "../../content/types";

/** A command that speaks its last argument, and what sox then does to the voice. */
interface Speaker {
  command: string[];
  effects: string[];
}

/** Variants of one synthetic voice, each with its pitch. */
const VARIANTS: Record<Voice, { variant: string; pitch: number }> = {
  narrator: { variant: "", pitch: 50 },
  woman: { variant: "+f2", pitch: 50 },
  man: { variant: "+m3", pitch: 45 },
  woman2: { variant: "+f4", pitch: 62 },
  man2: { variant: "+m7", pitch: 30 },
  girl: { variant: "+f2", pitch: 82 },
  boy: { variant: "+m3", pitch: 88 },
};
const WORDS_A_MINUTE = 145;

const NAMES: Record<string, string> = {
  es: "es",
  fr: "fr-fr",
  zh: "cmn-latn-pinyin",
  de: "de",
  ja: "ja",
  ru: "ru",
  it: "it",
  ko: "ko",
  pt: "pt-br",
};

/** English has voices made from recordings of people: a taller or smaller person is a speed away. */
const sized = (size: number) =>
  size === 1 ? [] : ["speed", `${size}`, "tempo", "-s", `${1 / size}`];
/** It opens its output by name, which works with a pipe of the shell only. */
const FLITE = ["sh", "-c", 'flite -o /dev/stdout "$@" | cat', "flite"];
const ENGLISH: Record<Voice, { name: string; size: number }> = {
  narrator: { name: "slt", size: 1 },
  woman: { name: "slt", size: 1.04 },
  man: { name: "rms", size: 1 },
  woman2: { name: "slt", size: 0.93 },
  man2: { name: "rms", size: 0.92 },
  girl: { name: "slt", size: 1.17 },
  boy: { name: "rms", size: 1.3 },
};

export function speakerOf(learnt: string, voice: Voice): Speaker {
  if (learnt === "en") {
    const { name, size } = ENGLISH[voice];
    const stretch = ["--setf", "duration_stretch=1.1"];
    return {
      command: [...FLITE, "-voice", name, ...stretch, "-t"],
      effects: sized(size),
    };
  }
  const { variant, pitch } = VARIANTS[voice];
  const how = ["-v", `${NAMES[learnt]}${variant}`, "-p", `${pitch}`, "-s", `${WORDS_A_MINUTE}`];
  return { command: ["espeak-ng", ...how, "--stdout", "--"], effects: [] };
}
