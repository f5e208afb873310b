import { spawn } from "node:child_process";

export interface Outcome {
  ok: boolean;
  output: string;
}

/**
 * Runs a script of an installed package, such as "expo/bin/cli", and collects its output. Starts it
 * with Node, because Windows can't run the links in `node_modules/.bin`.
 */
export function run(
  script: string,
  args: string[],
  env: Record<string, string> = {},
): Promise<Outcome> {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [`node_modules/${script}`, ...args], {
      env: { ...process.env, ...env },
      stdio: ["ignore", "pipe", "pipe"],
    });
    const parts: Buffer[] = [];
    child.stdout.on("data", (part) => parts.push(part));
    child.stderr.on("data", (part) => parts.push(part));
    child.on("error", (error) => resolve({ ok: false, output: String(error) }));
    child.on("close", (code) =>
      resolve({ ok: code === 0, output: Buffer.concat(parts).toString() }),
    );
  });
}

/** Shows a running step on one line, then how long it took. */
export async function step<T>(name: string, work: () => Promise<T>): Promise<T> {
  const start = Date.now();
  const live = process.stdout.isTTY;
  const seconds = () => `${((Date.now() - start) / 1000).toFixed(1)} s`;
  const ticker = live && setInterval(() => process.stdout.write(`\r… ${name} ${seconds()}`), 200);
  try {
    return await work();
  } finally {
    if (ticker) clearInterval(ticker);
    process.stdout.write(`${live ? "\r" : ""}· ${name} ${seconds()}${live ? "\x1b[K" : ""}\n`);
  }
}
