import { clock } from "@/platform/clock";
import { timers } from "@/platform/timers";
import { isRecord } from "../errors/isRecord";

/** The length of a piece in characters. Parsing it takes about 30 milliseconds on a slow phone. */
const PIECE = 1_000_000;
/**
 * Parsing pauses after this time, not after each piece: many pauses would slow down fast devices.
 */
const MILLISECONDS_WITHOUT_PAUSE = 16;
const NEXT_RECORD = "},{";

/** Finds the positions where long lists can be split between two records. Skips nested lists. */
function findCuts(text: string): number[] {
  const cuts: number[] = [];
  let next = text.indexOf(NEXT_RECORD, PIECE);
  let open = text.indexOf("[");
  let close = text.indexOf("]");
  for (let depth = 0, end = 0; next >= 0 && close >= 0; ) {
    const start = end;
    const isOpening = open >= 0 && open < close;
    end = isOpening ? open : close;
    while (depth === 1 && next >= 0 && next < end) {
      const isFound = next >= start;
      if (isFound) cuts.push(next + 1);
      next = text.indexOf(NEXT_RECORD, isFound ? next + PIECE : start);
    }
    depth += isOpening ? 1 : -1;
    if (isOpening) open = text.indexOf("[", end + 1);
    else close = text.indexOf("]", end + 1);
  }
  return cuts;
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * Returns the same as `JSON.parse`, but parses long lists in pieces, and lets the app react to
 * touches in between. Brackets in texts can lead to invalid pieces, which are then parsed with the
 * rest.
 */
export async function parseJson(text: string): Promise<unknown> {
  const cuts = findCuts(text);
  const pieces = new Map<unknown, unknown[]>();
  const rest = [text.slice(0, cuts[0])];
  let pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  for (const [index, cut] of cuts.entries()) {
    const piece = text.slice(cut + 1, cuts[index + 1]);
    const records = index + 1 < cuts.length ? parsed(`[${piece}]`) : undefined;
    // A placeholder for this piece. No text from the server contains this character.
    const mark = `\ue000${index}`;
    if (records) pieces.set(mark, records as unknown[]);
    rest.push(records ? `"${mark}"` : piece);
    if (clock.now() < pauseAt) continue;
    await timers.pause();
    pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  }
  let found = 0;
  const takePiece = (entry: unknown) => {
    const records = pieces.get(entry);
    if (records) found += 1;
    return records ?? [entry];
  };
  const fill = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.flatMap(takePiece);
    if (isRecord(value)) for (const name of Object.keys(value)) value[name] = fill(value[name]);
    return value;
  };
  const response = pieces.size ? fill(parsed(rest.join(","))) : undefined;
  return pieces.size && found === pieces.size ? response : JSON.parse(text);
}
