export interface Place {
  x: number;
  y: number;
}

interface WordsRoom {
  /** The widths of all words, in the order of the bank. */
  widths: readonly number[];
  /** The width of a row. */
  width: number;
  lineHeight: number;
  /** The distance of the answer from the top. */
  top: number;
  /** Whether the bank is to the right of the answer, not below it. */
  isBankBeside?: boolean;
}

const GAP = 8;
/** The space between the answer and the bank. */
export const BANK_OFFSET = 30;

/** Arranges words in rows. A word that doesn't fit into the rest of a row starts a new one. */
function flow(items: readonly number[], { widths, width, lineHeight, top }: WordsRoom) {
  const places = new Map<number, Place>();
  let x = 0;
  let line = 0;
  for (const item of items) {
    const itemWidth = widths[item] ?? 0;
    if (x > 0 && x + itemWidth > width) {
      x = 0;
      line += 1;
    }
    places.set(item, { x, y: top + line * lineHeight });
    x += itemWidth + GAP;
  }
  return { places, lines: line + 1 };
}

/**
 * Returns the positions of the words in the answer and in the bank. The bank keeps a place free for
 * each word.
 */
export function layOutWords(placed: readonly number[], room: WordsRoom) {
  const answer = flow(placed, room);
  const bank = flow([...room.widths.keys()], { ...room, top: 0 });
  const lines = Math.max(answer.lines, bank.lines);
  const answerEnd = room.top + lines * room.lineHeight;
  const bankPlace = room.isBankBeside
    ? { x: room.width + BANK_OFFSET, y: 0 }
    : { x: 0, y: answerEnd + BANK_OFFSET };
  const homes = room.widths.map((_width, index) => {
    const { x, y } = bank.places.get(index) ?? { x: 0, y: 0 };
    return { x: x + bankPlace.x, y: y + bankPlace.y };
  });
  return {
    lines,
    /** The places of all words in the bank. */
    homes,
    places: homes.map((home, index) => answer.places.get(index) ?? home),
    height: Math.max(answerEnd, bankPlace.y + bank.lines * room.lineHeight),
  };
}

/**
 * Returns the answer while a word is dragged to this point. Over another word, it takes that word's
 * place.
 */
export function moveWord(
  placed: readonly number[],
  word: number,
  { x, y }: Place,
  room: WordsRoom,
): number[] {
  const others = placed.filter((one) => one !== word);
  const { lines } = layOutWords(placed, room);
  const isOverBank = room.isBankBeside
    ? x > room.width + BANK_OFFSET / 2
    : y > room.top + lines * room.lineHeight + BANK_OFFSET / 2;
  if (isOverBank) return others;
  const { places } = flow(others, room);
  const next = others.findIndex((other) => {
    const place = places.get(other) ?? { x: 0, y: 0 };
    const isInItsLine = y < place.y + room.lineHeight;
    return isInItsLine && (y < place.y || x < place.x + (room.widths[other] ?? 0));
  });
  const index = next < 0 ? others.length : next;
  return [...others.slice(0, index), word, ...others.slice(index)];
}
