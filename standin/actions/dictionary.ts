import { KANA } from "../content/kana";
import { loadPair } from "../content/load";
import type { Definition } from "../content/types";
import { exampleRecord } from "../records/sentences";
import type { Fields } from "../requests/Call";
import { listOf } from "../requests/fields";
import { editedSince } from "../state/editions";
import type { Actions } from "./Action";

/** Returns the items only to a device's first request (`date` 0), because they never change. */
const atFirst = <Item>({ date }: Fields, items: () => Item[]): Item[] =>
  Number(date) ? [] : items();

const examplesOf = ({ id, examples }: Definition) => [id, examples.map(exampleRecord)] as const;

export const dictionaryActions: Actions = {
  "get-definitions-data": ({ pair, body }) => {
    const ids = new Set(listOf<number | string>(body, "ids").map(Number));
    const asked = loadPair(pair).definitions.filter(({ id }) => ids.has(id));
    return {
      definitions: asked.map((definition) => ({
        examples: Object.fromEntries([examplesOf(definition)]),
      })),
    };
  },

  "get-definitions-preview-captions": ({ pair, body }) => {
    const { definitions } = loadPair(pair);
    const previews = listOf<{ id: number }>(body, "definitions").map(({ id }) => {
      const { captionIds = [] } = definitions.find((one) => one.id === Number(id)) ?? {};
      return [id, captionIds.slice(0, Number(body.limit) || 10)];
    });
    return { success: true, data: Object.fromEntries(previews) };
  },

  "get-updated-examples": ({ pair, body, state }) => ({
    data: [...editedSince(state, pair, "example", body.date).changed],
  }),

  "alternative-words": ({ pair, body }) => {
    const add = atFirst(body, () =>
      loadPair(pair).definitions.flatMap(({ id, alternatives }) =>
        alternatives.map((word) => ({ definition_id: id, word_id: word.id })),
      ),
    );
    return { data: { add, remove: [] } };
  },

  words: ({ pair, body }) => {
    const add = atFirst(body, () =>
      loadPair(pair).definitions.flatMap(({ alternatives }) => alternatives),
    );
    return { data: { add, delete: [] } };
  },

  comprehensible: ({ pair, body }) => {
    const captions = atFirst(body, () =>
      loadPair(pair).definitions.map(
        ({ id, easyCaptionIds }) => [id, easyCaptionIds.slice(0, 10)] as const,
      ),
    );
    return { comprehensible: Object.fromEntries(captions) };
  },

  "ja-mapping": ({ body }) => ({ mapping: { add: atFirst(body, () => KANA), remove: [] } }),
};
