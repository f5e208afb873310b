import { CHECKS } from "./check/index";

async function check(): Promise<void> {
  const results = await Promise.all(
    Object.entries(CHECKS).map(async ([name, run]) => ({ name, ...(await run()) })),
  );
  const told = new Set<string>();
  for (const { name, ok, output } of results) {
    // Most code is the same on phones and in browsers, and so are its faults.
    const news = output.split("\n").filter((line) => !line.trim() || !told.has(line));
    for (const line of news) told.add(line);
    const faults = news.some((line) => line.trim()) ? news.join("\n") : "The same as above.\n";
    console.log(ok ? `✔ ${name}` : `✘ ${name}\n${faults}`);
  }
  process.exitCode = results.every((result) => result.ok) ? 0 : 1;
}

void check();
