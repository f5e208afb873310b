interface Waiting {
  text: string;
  written: Promise<void>;
}

/**
 * Appends texts to each file one after another. Browsers copy the whole file each time, so all
 * texts that arrive meanwhile are appended together.
 */
export function appendInTurn(append: (path: string, text: string) => Promise<void>) {
  const waiting = new Map<string, Waiting>();
  const running = new Map<string, Promise<void>>();

  return (path: string, text: string): Promise<void> => {
    const joined = waiting.get(path);
    if (joined) {
      joined.text += text;
      return joined.written;
    }
    const next: Waiting = { text, written: Promise.resolve() };
    const write = () => {
      waiting.delete(path);
      return append(path, next.text);
    };
    next.written = (running.get(path) ?? Promise.resolve()).then(write, write);
    waiting.set(path, next);
    running.set(path, next.written);
    return next.written;
  };
}
