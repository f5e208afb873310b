import { type DependencyList, useCallback, useRef, useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import type { LogTag } from "@/core/shared/LogTag";
import { useFocusedEffect } from "../hooks/useFocusedEffect";

interface Result<Value> {
  /** The result of the last successful load. It is kept while the next load is running. */
  value: Value | undefined;
  isLoading: boolean;
  /**
   * The message for the learner if the latest load has failed. Cleared when the next load starts.
   */
  failure: string | undefined;
}

export interface Loaded<Value> extends Result<Value> {
  reload(): void;
}

const isSame = (one: DependencyList | undefined, other: DependencyList) =>
  one?.length === other.length && other.every((value, index) => Object.is(value, one[index]));

/**
 * Loads data when the page is first shown, and again whenever a watched value changes. A covered
 * page waits until it is in front again. Results of outdated loads are ignored, and failures are
 * logged.
 */
export function useLoaded<Value>(
  load: () => Promise<Value>,
  watched: DependencyList,
  tag: LogTag,
): Loaded<Value> {
  const newest = useRef<DependencyList>(undefined);
  const [round, setRound] = useState(0);
  const [result, setResult] = useState<Result<Value>>({
    value: undefined,
    isLoading: true,
    failure: undefined,
  });

  // Runs after every render. The comparison below replaces a dependency list.
  useFocusedEffect(() => {
    const asked = [...watched, round];
    if (isSame(newest.current, asked)) return;
    newest.current = asked;
    const finish = (change: Partial<Result<Value>>) => {
      if (newest.current === asked) setResult((old) => ({ ...old, isLoading: false, ...change }));
    };
    // `isLoading` is already true for the first load, which saves another render.
    setResult((old) => (old.isLoading ? old : { ...old, isLoading: true, failure: undefined }));
    load().then(
      (value) => finish({ value, failure: undefined }),
      (error) => finish({ failure: new ErrorManager(error).log([tag]).getMessage(true) }),
    );
  });

  return { ...result, reload: useCallback(() => setRound((count) => count + 1), []) };
}
