/**
 * Creates a queue that runs tasks one after another. If a task fails, its caller gets the error,
 * and the next task runs as usual.
 */
export function taskQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const next = last.then(task, task);
    last = next;
    return next;
  };
}
