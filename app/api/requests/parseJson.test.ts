/*
 * Checks that splitting a long response into pieces changes neither the result of `parseJson` nor
 * its errors, and that no single `JSON.parse` call gets most of a long text.
 */
import { parseJson } from "./parseJson";

/**
 * The captions put `},{` inside each record too, where no cut may be made.
 */
const recordOf = (id: number, text: string) => ({ id, text, captions: [{ id }, { id: id + 1 }] });
/**
 * 30,000 records give about 2.1 million characters, enough for two cuts. Only text between two
 * cuts is parsed as a piece of its own.
 */
const records = (text: string, count = 30_000) =>
  Array.from({ length: count }, (_, id) => recordOf(id, `${text} ${id}`));

test.each([
  [
    "a long list next to short ones",
    { actions: { few: [{ id: 1 }], many: records("word"), none: [] } },
  ],
  ["two long lists", { one: records("word"), other: records("word") }],
  ["a response that is a long list", records("word")],
  ["a long list inside another list", [{ all: records("word") }]],
  ["texts with brackets, quotes and commas", { many: records('a "]},{[" b },{') }],
  [
    "a list of texts that contain JSON",
    { texts: [records("word").map((row) => JSON.stringify(row))] },
  ],
  ["a single long text", { text: JSON.stringify(records("word")), list: [{ id: 1 }, { id: 2 }] }],
  ["a short response", { text: null }],
])("`parseJson` returns the same as `JSON.parse` for %s", async (_, response) => {
  expect(await parseJson(JSON.stringify(response))).toEqual(response);
});

test("a long list is parsed in pieces, even if its records contain lists", async () => {
  const text = JSON.stringify({ actions: { many: records("word", 100_000) } });
  const parse = vi.spyOn(JSON, "parse");
  await parseJson(text);
  // The longest call parses the rest: about a million characters before the first cut and up to
  // about as many after the last.
  expect(Math.max(...parse.mock.calls.map(([piece]) => piece.length))).toBeLessThan(2_100_000);
});

test("an incomplete response throws a syntax error", async () => {
  const text = JSON.stringify({ many: records("word") });
  await expect(parseJson(text.slice(0, -5))).rejects.toThrow(SyntaxError);
});
