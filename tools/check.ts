import { CHECKS } from "./check/index";

async function check(): Promise<void> {
  const results = await Promise.all(
    Object.entries(CHECKS).map(async ([name, run]) => ({ name, ...(await run()) })),
  );
  const told = new Set<string>();
  for (const { name, ok, output } of results) {
    // Prints each error only once: the type checks for phones and browsers share most of them.
    const news = output.split("\n").filter((line) => !line.trim() || !told.has(line));
    for (const line of news) told.add(line);
    const faults = news.some((line) => line.trim()) ? news.join("\n") : "The same as above.\n";
    console.log(ok ? `✔ ${name}` : `✘ ${name}\n${faults}`);
  }
  process.exitCode = results.every((result) => result.ok) ? 0 : 1;
}

void check();
