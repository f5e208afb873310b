/** Each task begins when the one before it has ended, also after a failure, which its caller gets. */
export function taskQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const next = last.then(task, task);
    last = next;
    return next;
  };
}
