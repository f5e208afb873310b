/*
 * Builds a film in which a teacher presents a story's featured words on a board. A running clock
 * places each spoken line after the one before, and every line gets a hidden board with the same
 * index. The lines then serve both the player and the soundtrack, so sound and picture share their
 * times.
 */
import { box } from "../../../app/assets/draw/shapes";
import type { Content, Definition, Pair } from "../../content/types";
import { COLORS } from "../draw/colors";
import { person, QO } from "../draw/people";
import { placeOf } from "../draw/scenes";
import { joinSounds } from "../sound/joinSounds";
import { recordingsOf } from "../sound/Recordings";
import { type Film, hidden, type Line } from "./Film";

const WORDS = 8;
const PAUSE = 0.7;
const BOARD_WIDTH = 480;
const TEACHER = { x: 128, y: 318, r: 82, way: 0.6, mood: "happy" } as const;

const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The width in letters. Chinese, Japanese and Korean characters are twice as wide. */
const widthOf = (text: string) => text.length + (text.match(/[\u1100-\uffef]/g)?.length ?? 0);

const written = (text: string, y: number, size: number, color: string) => {
  // Long text shrinks to fit: 480 * 1.6 is 768, so 24 letters get at most size 32. Empty text
  // divides by zero, which gives Infinity, and the normal size is used.
  const fitting = Math.min(size, (BOARD_WIDTH * 1.6) / widthOf(text));
  return `<text x="400" y="${y}" font-family="sans-serif" font-weight="600" font-size="${fitting}" text-anchor="middle" fill="${color}">${escaped(text)}</text>`;
};

const board = (text: string, meaning: string) =>
  written(text, 160, 58, COLORS.white) + written(meaning, 222, 32, COLORS.sun);

function featuredIn({ definitions }: Pair, { captions }: Content): Definition[] {
  const words = captions.flatMap((caption) => caption.words).filter((word) => word.featured);
  const ids = [...new Set(words.map((word) => word.definitionId))];
  const taught = ids.flatMap((id) => definitions.find((definition) => definition.id === id) ?? []);
  // The limit is applied last, so words without a recording don't use up any of the eight places.
  return taught.filter(({ audio }) => audio !== -1).slice(0, WORDS);
}

/** Qo, the mascot, teaches the item's words. Qo says each word twice, then a sentence with it. */
export function lesson(pair: Pair, content: Content): Film {
  const recordings = recordingsOf(pair.learnt);
  const lines: Line[] = [];
  const boards: string[] = [];
  let now = 1;
  const say = (audio: number, text: string, meaning: string) => {
    const stop = now + recordings.seconds(audio);
    // The board must be added before the line, while lines.length is still the index of that line.
    boards.push(hidden(lines.length, board(text, meaning)));
    lines.push({ audio, start: now, stop: stop + PAUSE, person: 0, x: TEACHER.x });
    // The pause belongs to the line before it: a recording of 0.8 seconds that starts at 1 ends at
    // 2.5, where the next one starts.
    now = stop + PAUSE;
  };
  for (const { id, audio, simplified, meaning } of featuredIn(pair, content)) {
    say(audio, simplified, meaning);
    say(audio, simplified, meaning);
    const caption = content.captions.find(({ words }) =>
      words.some((word) => word.definitionId === id),
    );
    if (caption) say(caption.audio, caption.text, caption.translation);
  }
  const { back, front } = placeOf("school");
  const clean = box(146, 56, 508, 218, 4, "#2f7d5b");
  const duration = Math.ceil(now + 1);
  return {
    duration,
    sound: () => joinSounds(pair.learnt, lines, duration),
    lines,
    shapes: [back, clean, ...boards, person(QO, TEACHER), front].join(""),
  };
}
