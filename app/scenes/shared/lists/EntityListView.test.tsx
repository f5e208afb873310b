/*
 * Tests when the list scrolls to its top and which faded rows it reports. Rows are mocked away, so
 * only the list's own effects and callbacks count.
 */
import { act, render } from "@testing-library/react";
import { type ReactNode, Suspense } from "react";
import { FlatList } from "react-native";
import type { Entity } from "@/database/entities/Entity";
import { EntityListView } from "./EntityListView";

vi.mock("../cells/ListCell", () => ({ ListCell: () => null }));

/**
 * Never settles, so the fallback stays until a render with `isAsleep` false.
 */
const NEVER = new Promise(() => {});
/** Suspends its children, as React Navigation does with covered pages on phones. */
const Sleeping = ({ isAsleep, children }: { isAsleep: boolean; children?: ReactNode }) => {
  if (isAsleep) throw NEVER;
  return children;
};

const page = (isAsleep: boolean, entities: Entity[]) => (
  <Suspense>
    <Sleeping isAsleep={isAsleep}>
      <EntityListView entities={entities} />
    </Sleeping>
  </Suspense>
);
const entitiesOf = (...tags: string[]) => tags.map((tag) => ({ getTag: () => tag }) as Entity);

test("a list only scrolls to the top when its items change", () => {
  const scroll = vi.spyOn(FlatList.prototype, "scrollToOffset").mockReturnValue();
  const entities = entitiesOf("video-1", "video-2");
  const { rerender } = render(page(false, entities));
  rerender(page(true, entities));
  // Waking the page runs its layout effects again with the same first entity, which must not count
  // as a change.
  rerender(page(false, entities));
  expect(scroll).not.toHaveBeenCalled();
  // The origin is compared by identity, and `entitiesOf` creates new objects.
  rerender(page(false, entitiesOf("audio-3")));
  expect(scroll).toHaveBeenCalledTimes(1);
});

test("a list only reports items that have faded out", async () => {
  vi.useFakeTimers();
  const [gone, ...others] = entitiesOf("video-1", "video-2");
  const onCellAnimationCompleted = vi.fn();
  render(
    <EntityListView
      entities={[gone as Entity, ...others]}
      isCellDisappearing={(entity) => entity === gone}
      onCellAnimationCompleted={onCellAnimationCompleted}
    />,
  );
  // Has to cover both the delay and the duration of the fade-out.
  await act(() => vi.advanceTimersByTimeAsync(1200));
  vi.useRealTimers();
  expect(onCellAnimationCompleted.mock.calls).toEqual([[gone]]);
});
