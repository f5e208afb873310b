import { strToU8, zipSync } from "fflate";
import { loadPair } from "../content/load";
import { definitionIdsOf } from "../content/pairBuilder";
import type { Content, Definition, Pair } from "../content/types";
import { media } from "../media/media";
import { definitionRecord } from "../records/definitions";
import { captionRecord, exampleRecord } from "../records/sentences";

type Files = Record<string, Uint8Array>;

const json = (value: unknown) => strToU8(JSON.stringify(value));

/** Uses the fastest compression: sounds are compressed already. */
const zip = (files: Files) => zipSync(files, { level: 1 });

const definitionsOf = ({ definitions }: Pair, ids: Set<number>): Definition[] =>
  definitions.filter(({ id }) => ids.has(id));

const examplesOf = (definitions: Definition[]) =>
  Object.fromEntries(definitions.map(({ id, examples }) => [id, examples.map(exampleRecord)]));

/** The download of an item: its sound, its captions, and examples of its words. */
export function contentArchive(pair: Pair, content: Content): Uint8Array {
  const definitions = definitionsOf(pair, definitionIdsOf(content.captions));
  const sound = media.contentSound(pair.code, content.id);
  return zip({
    ...(sound ? { "audio.mp3": sound } : {}),
    "json.txt": json({
      captions: content.captions.map((caption) => captionRecord(content, caption)),
      examples: examplesOf(definitions),
      comprehensibles: {},
    }),
  });
}

export const setArchive = (pair: Pair, definitionIds: number[]): Uint8Array =>
  zip({ "json.txt": json({ examples: examplesOf(definitionsOf(pair, new Set(definitionIds))) }) });

export const speechArchive = (ids: number[]): Uint8Array =>
  zip(
    Object.fromEntries(
      ids.flatMap((id) => {
        const sound = media.speech(id);
        return sound ? [[`${id}.mp3`, sound]] : [];
      }),
    ),
  );

/** Dictionary changes: main.json lists the files with changed definitions and deleted ids. */
export function definitionsArchive(
  pairCode: string,
  changed: Set<number | string>,
  removed: (number | string)[],
  date: number,
): Uint8Array {
  const definitions = loadPair(pairCode).definitions.filter(({ id }) => changed.has(id));
  return zip({
    "main.json": json({ addFiles: ["a.json"], removeFiles: ["r.json"], success: true, date }),
    "a.json": json(definitions.map(definitionRecord)),
    "r.json": json(removed),
  });
}
