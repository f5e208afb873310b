import { Fields } from "./fields";
import { steadyNumber } from "./ids";
import type { PairBuilder } from "./pairBuilder";
import { type Block, readBlocks } from "./source";
import type { Content, Course, FlashcardSet } from "./types";

const TITLE = /^(\d+) (.+)$/;
/** Made-up figures, derived from the id so that they are always the same. */
const figuresOf = (id: number) => ({
  ageDays: 35 + steadyNumber(`${id} age`, 300),
  subscribers: steadyNumber(`${id} subscribers`, 900),
});
const LEVELS = [1, 2, 3, 4, 5, 6];

/** Reads blocks whose title begins with an id, such as "# 1001 Breakfast". */
function readNumbered(builder: PairBuilder, name: string, [least, most]: [number, number]) {
  const taken = new Set<number>();
  return readBlocks(`${builder.learnt}/${name}.txt`, builder.report).map((block) => {
    const [, digits, title = block.title] = TITLE.exec(block.title) ?? [];
    const id = Number(digits);
    if (!(id >= least && id <= most)) {
      builder.report(block, `the title must begin with an id from ${least} to ${most}`);
    } else if (taken.has(id)) builder.report(block, `the id ${id} is taken`);
    taken.add(id);
    return { id, title, block, fields: new Fields(builder.report, block) };
  });
}

export function readSets(builder: PairBuilder): FlashcardSet[] {
  return readNumbered(builder, "sets", [1000, 1999]).map(({ id, title, block, fields }) => ({
    id,
    ...readName(builder, block, id, { name: title, about: fields.text("about") }),
    level: fields.oneOf("level", LEVELS),
    ...figuresOf(id),
    definitionIds: fields.list("words").flatMap((word) => {
      const definition = builder.definitions.get(word.replace(/ /g, "_"));
      if (!definition) fields.refuse("words", `no sentence uses "${word}"`);
      return definition?.id ?? [];
    }),
  }));
}

/**
 * Reads the name and description of a set. If the learner doesn't speak English, they come from a
 * line such as "1001 = 朝ごはん | ..." in `meanings.ja.txt`.
 */
function readName(
  builder: PairBuilder,
  block: Block,
  id: number,
  english: { name: string; about: string },
): { name: string; about: string } {
  if (!builder.meanings) return english;
  const text = builder.meanings.get(String(id));
  if (!text)
    builder.report(block, `needs '${id} = name | about' in meanings.${builder.locale}.txt`);
  const [name = "", about = ""] = (text ?? "").split("|").map((part) => part.trim());
  return { name, about };
}

export function readCourses(
  builder: PairBuilder,
  contents: Content[],
  sets: FlashcardSet[],
): Course[] {
  const blocks = readNumbered(builder, "courses", [2000, 2999]);
  const kinds = new Map<number, Course["items"][number]["type"]>([
    ...contents.map(({ id }) => [id, "content"] as const),
    ...sets.map(({ id }) => [id, "deck"] as const),
    ...blocks.map(({ id }) => [id, "playlist"] as const),
  ]);
  return blocks.map(({ id, title, fields }) => {
    const isParent = fields.list("units").length > 0;
    const list = isParent ? "units" : "items";
    const items = fields.list(list).flatMap((item) => {
      const type = kinds.get(Number(item));
      if (!type) fields.refuse(list, `there is no ${item}`);
      return type ? { type, id: Number(item) } : [];
    });
    return {
      id,
      type: isParent ? "course" : "playlist",
      title,
      short: fields.text("short"),
      about: fields.text("about"),
      level: fields.oneOf("level", LEVELS),
      ...figuresOf(id),
      items,
    };
  });
}
