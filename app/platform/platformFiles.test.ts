/*
 * Compares the service directories beside this test with two lists of expected exceptions, one for
 * phones and one for Node. A new service directory has to bring both files or be entered in the
 * lists.
 */
import { existsSync, readdirSync } from "node:fs";
import { join } from "node:path";

/**
 * The comparison includes the order, so names have to stand in the order in which the directory is
 * read.
 */
const alsoOnThePhone = [
  "analytics",
  "appleId",
  "bugReporter",
  "build",
  "callScope",
  "certificatePinning",
  "clock",
  "crashReporter",
  "hash",
  "http",
  "oldPreferences",
  "push",
  "recommendations",
  "timers",
  "trackingConsent",
  "zip",
];
const alsoInNode = [
  "analytics",
  "bugReporter",
  "cipher",
  "crashReporter",
  "hash",
  "keepAwake",
  "oldPreferences",
  "push",
  "random",
  "recommendations",
  "storeReview",
  "timers",
  "trackingConsent",
  "utf8",
  "zip",
];

const services = readdirSync(import.meta.dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

/** Without this test, a missing file would go unnoticed, because the browser's is used instead. */
test("each service has a file for phones and one for Node if it can't use the browser's file", () => {
  // Returns the services whose directory lacks the given file.
  const without = (file: string) =>
    services.filter((name) => !existsSync(join(import.meta.dirname, name, file)));
  expect(without("index.native.ts")).toEqual(alsoOnThePhone);
  expect(without("index.node.ts")).toEqual(alsoInNode);
});
