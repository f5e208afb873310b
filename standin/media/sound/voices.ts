import type { Voice } from "../../content/types";

/** Placeholders in a speaker's `command`. The text is also passed to its standard input. */
export const TEXT = "{text}";
export const FILE = "{file}";

interface Speaker {
  command: string[];
  /** The effects that sox adds to the recording. */
  effects: string[];
}

interface Body {
  /** 1 leaves the voice as it was recorded; a larger body has a deeper and darker voice. */
  size: number;
  /** In percent of the recorded pitch. */
  pitch: number;
}

type Engine = (voice: Voice) => Speaker;

/** In percent of the usual speed. Voices speak slowly, so that learners can catch every word. */
const PACE = 86;

/** Turns a single voice into all speakers: slowed down for men, and sped up for children. */
const BODIES: Record<Voice, Body> = {
  narrator: { size: 1.05, pitch: 92 },
  woman: { size: 1, pitch: 100 },
  man: { size: 1.16, pitch: 80 },
  woman2: { size: 0.95, pitch: 108 },
  man2: { size: 1.25, pitch: 76 },
  girl: { size: 0.9, pitch: 112 },
  boy: { size: 0.93, pitch: 116 },
};

const resized = (size: number) => (size === 1 ? [] : ["speed", (1 / size).toFixed(3)]);

const onePerson =
  (speak: (pitch: number, speed: number) => string[], pace = PACE): Engine =>
  (voice) => {
    const { size, pitch } = BODIES[voice];
    return { command: speak(pitch, Math.round(pace * size)), effects: resized(size) };
  };

const pico = (language: string, pace?: number): Engine =>
  onePerson(
    (pitch, speed) => [
      ...["pico2wave", "-l", language, "-w", FILE],
      `<speed level="${speed}"><pitch level="${pitch}">${TEXT}</pitch></speed>`,
    ],
    pace,
  );

const rhVoice = (name: string, pitch: number, speed: number) => [
  ...["RHVoice-test", "-p", name, "-t", `${pitch}`, "-r", `${speed}`, "-q", "max", "-o", FILE],
];

/** For engines with several voices. Girls and boys are women's voices with a smaller body. */
const people =
  (names: Record<Voice, string>, bodies: Partial<Record<Voice, Body>>): Engine =>
  (voice) => {
    const { size, pitch } = bodies[voice] ?? { size: 1, pitch: 100 };
    return {
      command: rhVoice(names[voice], pitch, Math.round(PACE * size)),
      effects: resized(size),
    };
  };
const CHILDREN = { girl: BODIES.girl, boy: BODIES.boy };

/** The length of the throat, and the pitch in half tones above the recorded man's voice. */
const JAPANESE: Record<Voice, [throat: number, tones: number]> = {
  narrator: [0.55, 0],
  woman: [0.5, 9],
  man: [0.56, -1],
  woman2: [0.51, 7],
  man2: [0.575, -3],
  girl: [0.47, 13],
  boy: [0.48, 12],
};
export const JAPANESE_FILES = [
  "/var/lib/mecab/dic/open-jtalk/naist-jdic",
  ...["-m", "/usr/share/hts-voice/nitech-jp-atr503-m001/nitech_jp_atr503_m001.htsvoice"],
];
const japanese: Engine = (voice) => {
  const [throat, tones] = JAPANESE[voice];
  const how = ["-a", `${throat}`, "-fm", `${tones}`, "-r", `${PACE / 100}`];
  return {
    command: ["open_jtalk", "-x", ...JAPANESE_FILES, ...how, "-ow", FILE],
    effects: [],
  };
};

const SYNTHETIC: Record<Voice, [variant: string, pitch: number]> = {
  narrator: ["", 50],
  woman: ["+f2", 50],
  man: ["+m3", 45],
  woman2: ["+f4", 62],
  man2: ["+m7", 30],
  girl: ["+f2", 82],
  boy: ["+m3", 88],
};
/** Evens out the volume: this engine's loud consonants would drown out the vowels. */
const EVEN = ["compand", "0.002,0.05", "3:-60,-60,-30,-18,-12,-8,0,-5"];
const espeak =
  (language: string, text = TEXT): Engine =>
  (voice) => {
    const [variant, pitch] = SYNTHETIC[voice];
    const how = ["-v", language + variant, "-p", `${pitch}`, "-s", "140"];
    return { command: ["espeak-ng", "-m", ...how, "-w", FILE, "--", text], effects: EVEN };
  };

const ENGLISH = {
  narrator: "clb",
  woman: "slt",
  man: "bdl",
  woman2: "clb",
  man2: "alan",
  girl: "slt",
  boy: "clb",
};
const RUSSIAN = {
  narrator: "elena",
  woman: "anna",
  man: "aleksandr",
  woman2: "irina",
  man2: "aleksandr",
  girl: "anna",
  boy: "irina",
};

const ENGINES: Record<string, Engine> = {
  es: pico("es-ES"),
  de: pico("de-DE"),
  // This voice speaks faster than the others.
  fr: pico("fr-FR", 72),
  it: pico("it-IT"),
  en: people(ENGLISH, { ...CHILDREN, woman2: { size: 0.96, pitch: 106 } }),
  ru: people(RUSSIAN, { ...CHILDREN, man2: { size: 1.08, pitch: 88 } }),
  pt: onePerson((pitch, speed) => rhVoice("Leticia-F123", Math.round(pitch * 0.82), speed)),
  ja: japanese,
  ko: espeak("ko"),
  // Doubles the pitch range, so that the tones can be told apart.
  zh: espeak("cmn-latn-pinyin", `<prosody range="200%">${TEXT}</prosody>`),
};

export function speakerOf(learnt: string, voice: Voice): Speaker {
  const engine = ENGINES[learnt];
  if (!engine) throw new Error(`There is no voice for the language "${learnt}".`);
  return engine(voice);
}
