/*
 * Turns the text files beside the code into blocks of fields and sentences. `readBlocks` walks the
 * output of `readLines` once, remembers whether it is still among a block's fields, and hands each
 * line on accordingly. A malformed line is passed to the `Report` callback with its place and
 * reading goes on, so one pass can collect several problems. A file or folder that doesn't exist
 * gives an empty array.
 */
import { existsSync, readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import type { Problem } from "./types";

export interface SourceLine {
  line: number;
  text: string;
}

/** A title ("# ..."), fields below it ("level: 1"), then after an empty line the sentences. */
export interface Block {
  file: string;
  line: number;
  title: string;
  fields: Map<string, SourceLine>;
  sentences: SourceSentence[];
}

export interface SourceSentence extends SourceLine {
  speaker: string;
  /**
   * From a line "= ..." below the sentence; null until such a line is read.
   */
  english: string | null;
}

export type Report = (place: { file: string; line: number }, message: string) => void;

export function collectProblems(): { problems: Problem[]; report: Report } {
  const problems: Problem[] = [];
  return {
    problems,
    report: ({ file, line }, message) => problems.push({ file, line, message }),
  };
}

/**
 * "Ana: Hola" gives the prefix "Ana: " and the speaker "Ana". The lookahead keeps the sentence's
 * first letter out of the prefix, and a name with nothing after its colon counts as plain text.
 */
const SPEAKER = /^([\p{L}\p{M}][\p{L}\p{M}\p{N} ]{0,19})[:：]\s*(?=\S)/u;

/** The lines of a file ("es/words.txt") without comments; empty if there is no such file. */
export function readLines(file: string): SourceLine[] {
  const full = path.join(import.meta.dirname, file);
  if (!existsSync(full)) return [];
  // Lines get their numbers before comment lines are dropped, so a reported number is the one in
  // the file.
  return readFileSync(full, "utf8")
    .normalize("NFC")
    .replace(/’/g, "'")
    .split(/\r?\n/)
    .map((text, index) => ({ line: index + 1, text: text.trim() }))
    .filter(({ text }) => !text.startsWith("//"));
}

export function readBlocks(file: string, report: Report): Block[] {
  const blocks: Block[] = [];
  let inFields = false;
  const open = (line: number, title: string) => {
    blocks.push({ file, line, title, fields: new Map(), sentences: [] });
  };
  for (const { line, text } of readLines(file)) {
    if (text.startsWith("#")) {
      open(line, text.slice(1).trim());
      inFields = true;
      continue;
    }
    if (!text) {
      inFields = false;
      continue;
    }
    // Sentences may come before any title. `inFields` is still false then, so this line itself is
    // read as a sentence.
    if (!blocks.length) open(line, "");
    const block = blocks[blocks.length - 1] as Block;
    if (inFields) readField(block, { line, text }, report);
    else readSentence(block, { line, text }, report);
  }
  return blocks;
}

function readField(block: Block, { line, text }: SourceLine, report: Report) {
  const colon = text.search(/[:：]/);
  if (colon < 1) {
    report({ file: block.file, line }, "expected a field like 'level: 1', or an empty line");
    return;
  }
  // Only the first colon separates, so "about: Lunch: part two" keeps "Lunch: part two". A
  // repeated field replaces the earlier one.
  block.fields.set(text.slice(0, colon).trim(), { line, text: text.slice(colon + 1).trim() });
}

function readSentence(block: Block, { line, text }: SourceLine, report: Report) {
  if (text.startsWith("=")) {
    const last = block.sentences.at(-1);
    // A second "=" line for the same sentence is reported, too, because `english` is no longer
    // null.
    if (last && last.english === null) last.english = text.slice(1).trim();
    else report({ file: block.file, line }, "this translation follows no sentence");
    return;
  }
  const [prefix = "", speaker = ""] = SPEAKER.exec(text) ?? [];
  block.sentences.push({ line, speaker, text: text.slice(prefix.length), english: null });
}

/** The names of the text files in a language's folder, without ".txt". */
export function listSources(language: string): string[] {
  const folder = path.join(import.meta.dirname, language);
  if (!existsSync(folder)) return [];
  return readdirSync(folder)
    .filter((name) => name.endsWith(".txt"))
    .map((name) => name.slice(0, -4))
    .sort((a, b) => Number.parseInt(a, 10) - Number.parseInt(b, 10) || a.localeCompare(b));
}
