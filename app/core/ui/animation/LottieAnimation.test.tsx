/*
 * Checks that `LottieAnimation` ignores a document that arrives after its `type` has changed. The
 * mocked loaders stay pending until the test resolves them by name, and the mocked player records
 * what it is given.
 */
import { act, render } from "@testing-library/react";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { LottieAnimation } from "./LottieAnimation";

/**
 * Hoisted, because the `vi.mock` factories run before ordinary constants of this module exist.
 */
const { shown, finishLoading } = vi.hoisted(() => ({
  shown: [] as unknown[],
  finishLoading: new Map<string, () => void>(),
}));
vi.mock("./VectorPlayer", () => ({
  VectorPlayer: ({ document }: { document: unknown }) => void shown.push(document),
}));
vi.mock("@/assets/ANIMATIONS", () => {
  const load = (name: string) => () =>
    new Promise((resolve) => void finishLoading.set(name, () => resolve({ default: name })));
  return { ANIMATIONS: { QUIZ_LIKE: load("first"), QUIZ_ROCKED: load("second") } };
});

test("an animation that loads slowly doesn't replace a newer one", async () => {
  const page = render(<LottieAnimation type={LottieAnimationType.QUIZ_LIKE} />);
  page.rerender(<LottieAnimation type={LottieAnimationType.QUIZ_ROCKED} />);
  // The newer load finishes first, so the older one comes last and could overwrite it.
  await act(async () => finishLoading.get("second")?.());
  await act(async () => finishLoading.get("first")?.());
  expect(shown.at(-1)).toBe("second");
});
