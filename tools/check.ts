import { CHECKS } from "./check/index";

async function check(): Promise<void> {
  const results = await Promise.all(
    Object.entries(CHECKS).map(async ([name, run]) => ({ name, ...(await run()) })),
  );
  for (const { name, ok, output } of results)
    console.log(ok ? `✔ ${name}` : `✘ ${name}\n${output}`);
  process.exitCode = results.every((result) => result.ok) ? 0 : 1;
}

void check();
