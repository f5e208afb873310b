import type { World } from "./World";

export const EDITED_KINDS = ["content", "set", "course", "definition", "example"] as const;
export type EditedKind = (typeof EDITED_KINDS)[number];

interface Edition {
  id: number | string;
  isRemoved: boolean;
}

const editionsOf = (world: World, pair: string, kind: EditedKind) =>
  world.ledger<Edition>(0, pair, `edited ${kind}`);

/** Simulates an editor changing or removing something after the databases were built. */
export function edit(
  world: World,
  pair: string,
  kind: EditedKind,
  id: number | string,
  isRemoved = false,
): void {
  editionsOf(world, pair, kind).put(id, { id, isRemoved });
}

export function editedSince(world: World, pair: string, kind: EditedKind, date: unknown) {
  const editions = world.ledger<Edition>(0, pair, `edited ${kind}`, -1).news(date);
  const idsOf = (isRemoved: boolean) =>
    editions.filter((edition) => edition.isRemoved === isRemoved).map(({ id }) => id);
  return { changed: new Set(idsOf(false)), removed: idsOf(true) };
}
