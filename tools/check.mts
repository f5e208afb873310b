import { CHECKS } from "./check/index";

const results = await Promise.all(
  Object.entries(CHECKS).map(async ([name, check]) => ({ name, ...(await check()) })),
);
for (const { name, ok, output } of results) console.log(ok ? `✔ ${name}` : `✘ ${name}\n${output}`);
process.exitCode = results.every((result) => result.ok) ? 0 : 1;
