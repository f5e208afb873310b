/*
 * Records edits in one ledger for each language pair and kind, all under user id 0, and reads back
 * those since a date.
 */
import type { ServerState } from "./ServerState";

export const EDITED_KINDS = ["content", "set", "course", "definition", "example"] as const;
export type EditedKind = (typeof EDITED_KINDS)[number];

interface Edition {
  id: number | string;
  isRemoved: boolean;
}

const editionsOf = (state: ServerState, pair: string, kind: EditedKind) =>
  state.ledger<Edition>(0, pair, `edited ${kind}`);

/** Simulates an editor changing or removing something after the databases were built. */
export function edit(
  state: ServerState,
  pair: string,
  kind: EditedKind,
  id: number | string,
  isRemoved = false,
): void {
  // A later edit of an id replaces the earlier one, so it is never both changed and removed.
  editionsOf(state, pair, kind).put(id, { id, isRemoved });
}

export function editedSince(state: ServerState, pair: string, kind: EditedKind, date: unknown) {
  // Reads as session -1, because news can leave out rows of the reading session and edit writes as
  // session 0.
  const editions = state.ledger<Edition>(0, pair, `edited ${kind}`, -1).news(date);
  const idsOf = (isRemoved: boolean) =>
    editions.filter((edition) => edition.isRemoved === isRemoved).map(({ id }) => id);
  return { changed: new Set(idsOf(false)), removed: idsOf(true) };
}
