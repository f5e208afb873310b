import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { CHECKS } from "./check/index";
import { exportApp } from "./exportApp";
import { type Outcome, run, step } from "./run";

interface Count {
  passed: number;
  failed: number;
}

const total: Count = { passed: 0, failed: 0 };

function add({ passed, failed }: Count, output: string) {
  total.passed += passed;
  total.failed += failed;
  if (failed > 0) console.log(output);
}

/** Runs a step that counts as a single test. */
async function one(name: string, work: () => Promise<Outcome>) {
  const { ok, output } = await step(name, work);
  add(ok ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }, output);
}

async function tests(name: string, ...projects: string[]) {
  const folder = mkdtempSync(path.join(tmpdir(), "qolvera-"));
  const report = path.join(folder, "report.json");
  const { ok, output } = await step(name, () =>
    run("vitest/vitest.mjs", [
      "run",
      ...projects.flatMap((project) => ["--project", project]),
      "--reporter=default",
      "--reporter=json",
      `--outputFile.json=${report}`,
    ]),
  );
  add(countOf(report, ok), output);
  rmSync(folder, { recursive: true });
}

/** A run without a report, or with errors outside of tests, counts as at least one failure. */
function countOf(report: string, ok: boolean): Count {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, "utf8"));
    return { passed: numPassedTests, failed: ok ? numFailedTests : Math.max(1, numFailedTests) };
  } catch {
    return { passed: 0, failed: 1 };
  }
}

async function testAll(): Promise<void> {
  await Promise.all(Object.entries(CHECKS).map(([name, check]) => one(name, check)));
  await tests("tests in Node", "logic", "screens");
  await one("build for browsers", () => exportApp("web"));
  await one("build for Android", () => exportApp("android"));
  process.env.TIMEOUT = "60000";
  await tests("end-to-end tests in a browser", "e2e");

  console.log(`${total.passed} passed, ${total.failed} failed`);
  process.exitCode = total.failed === 0 ? 0 : 1;
}

void testAll();
