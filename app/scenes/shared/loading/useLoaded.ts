import { type DependencyList, useCallback, useRef, useState } from "react";
import { ErrorManager } from "@/api/ErrorManager";
import type { LogTag } from "@/core/shared/LogTag";
import { useInFront } from "../hooks/useInFront";

interface Result<Value> {
  /** Of the newest load that succeeded: it stays while the next one runs. */
  value: Value | undefined;
  isLoading: boolean;
  /** What the learner reads when the newest load failed, until it is tried again. */
  failure: string | undefined;
}

export interface Loaded<Value> extends Result<Value> {
  reload(): void;
}

const isSame = (one: DependencyList | undefined, other: DependencyList) =>
  one?.length === other.length && other.every((value, index) => Object.is(value, one[index]));

/**
 * Loads when the page is first shown and whenever a watched value has changed. A covered page waits
 * until it is in front again, the newest load wins, and a failure is logged.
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

  // Runs at each drawing: the comparison below is the list of what it depends on.
  useInFront(() => {
    const asked = [...watched, round];
    if (isSame(newest.current, asked)) return;
    newest.current = asked;
    const finish = (change: Partial<Result<Value>>) => {
      if (newest.current === asked) setResult((old) => ({ ...old, isLoading: false, ...change }));
    };
    // The first load finds it so already: drawing the page once more would only delay what it shows.
    setResult((old) => (old.isLoading ? old : { ...old, isLoading: true, failure: undefined }));
    load().then(
      (value) => finish({ value, failure: undefined }),
      (error) => finish({ failure: new ErrorManager(error).log([tag]).getMessage(true) }),
    );
  });

  return { ...result, reload: useCallback(() => setRound((count) => count + 1), []) };
}
