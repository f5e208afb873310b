import { readCourses, readSets } from "./collections";
import { createPairBuilder, fillDefinitions } from "./pairBuilder";
import { PAIR_CODES } from "./pairs";
import { collectProblems, listSources, type Report } from "./source";
import { readTexts } from "./stories";
import type { Pair, Problem } from "./types";

const loaded = new Map<string, Pair>();

/** The sample content of one language pair, read from the files on first use. */
export function loadPair(code: string): Pair {
  const pair = loaded.get(code) ?? readPair(code, () => {});
  loaded.set(code, pair);
  return pair;
}

function readPair(code: string, report: Report): Pair {
  const [learnt = "", locale = ""] = code.split("-");
  const builder = createPairBuilder(learnt, locale, report);
  const { contents, examples } = readTexts(builder);
  fillDefinitions(builder, examples, contents);
  const sets = readSets(builder);
  return {
    code,
    learnt,
    locale,
    contents,
    definitions: [...builder.definitions.values()],
    sets,
    courses: readCourses(builder, contents, sets),
    speeches: [...builder.speeches.values()],
  };
}

/** Finds the errors in the content's text files, and lists each of them once. */
export function checkContent(codes = PAIR_CODES): Problem[] {
  const { problems, report } = collectProblems();
  checkNumbers(report);
  for (const code of codes) checkIds(readPair(code, report), report);
  const byText = new Map(problems.map((problem) => [JSON.stringify(problem), problem]));
  return [...byText.values()].sort((a, b) => a.file.localeCompare(b.file) || a.line - b.line);
}

/** Checks that a number in a file name belongs to the same story in all languages. */
function checkNumbers(report: Report) {
  const names = new Map<number, string>();
  for (const language of new Set(PAIR_CODES.map((code) => code.slice(0, 2)))) {
    for (const slug of listSources(language)) {
      const id = Number.parseInt(slug, 10);
      if (Number.isNaN(id)) continue;
      const place = { file: `${language}/${slug}.txt`, line: 1 };
      const other = names.get(id) ?? slug;
      if (other !== slug) report(place, `the number ${id} belongs to "${other}"`);
      if (id < 1 || id > 999) report(place, "the number must be from 1 to 999");
      names.set(id, other);
    }
  }
}

/** Checks that no two ids are the same: they are hashes, so this is unlikely, but possible. */
function checkIds({ code, learnt, definitions, speeches }: Pair, report: Report) {
  const file = `${learnt}/words.txt`;
  const distinct = new Set([...definitions, ...speeches].map(({ id }) => id));
  if (distinct.size < definitions.length + speeches.length) {
    report({ file, line: 1 }, `two definitions or recordings of ${code} have the same id`);
  }
}
