/*
 * Runs `FileSystem` against the platform's fake files and, for downloads, a local HTTP server.
 * Besides the results, the tests look at what is left in the directory, because moves and
 * downloads use temporary files that must be gone afterwards.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { files } from "@/platform/files";
import { fakeFiles } from "@/platform/files/index.node";
import { FileSystem, SystemDirectoryType } from "./FileSystem";

const fileSystem = new FileSystem();
const at = (name: string) => `${fileSystem.getSystemDirectory(SystemDirectoryType.CACHE)}${name}`;
// Each test expects an exact list of files, so each one needs a fresh start.
beforeEach(() => void fakeFiles());

test('the library directory is in "files", next to the directory "cache"', () => {
  const held = { ...files.directories };
  // The word "cache" occurs twice, to show that only the first one is replaced.
  files.directories.cache = "/data/cache/app.cache/";
  expect(fileSystem.getSystemDirectory(SystemDirectoryType.LIBRARY)).toBe("/data/files/app.cache/");
  Object.assign(files.directories, held);
});

test("moving a file replaces the target file, unless the move fails", async () => {
  await files.writeText(at("old"), "old");
  await files.writeText(at("new"), "new");
  // A missing source must be noticed before the target is touched.
  await expect(fileSystem.move(at("absent"), at("old"))).rejects.toThrow();
  const realMove = files.move;
  // Only the move of "new" fails. Moving "old" aside and back again uses the real function, so the
  // restoring is really tested.
  const failing = vi
    .spyOn(files, "move")
    .mockImplementation((from, to) =>
      from === at("new") ? Promise.reject(new Error("full")) : realMove(from, to),
    );
  await expect(fileSystem.move(at("new"), at("old"))).rejects.toThrow("full");
  failing.mockRestore();
  expect(await fileSystem.getFileStringContent(at("old"))).toBe("old");
  expect(await fileSystem.move(at("new"), at("old"))).toBe(true);
  expect(await fileSystem.getFileStringContent(at("old"))).toBe("new");
  // Neither the source nor "old.replaced" may remain.
  expect(await fileSystem.getFilesInDirectory(at(""))).toEqual(["old"]);
});

test("texts appended to a file at the same time are all written, in order", async () => {
  // The calls start together without waiting for each other, so the order depends on how appends
  // are queued, not on this test.
  const lines = Array.from({ length: 50 }, (_value, index) => `${index}\n`);
  await Promise.all(lines.map((line) => fileSystem.putStringIntoFile(at("log"), line)));
  expect(await fileSystem.getFileStringContent(at("log"))).toBe(lines.join(""));
});

test("if a text can't be written, the error is logged instead of thrown", async () => {
  const logger = { error: vi.fn(), log: vi.fn() };
  // The directory "absent" doesn't exist, so the append fails with ENOENT.
  await new FileSystem(logger).putStringIntoFile(at("absent/log"), "line");
  expect(logger.error).toHaveBeenCalledWith(expect.stringMatching(/^Error saving logs: "ENOENT/));
});

test("base64 data is decoded before it is written to a file", async () => {
  const steps: number[] = [];
  // The line break and the "*" aren't base64 characters and must be skipped without shifting the
  // bits of their neighbours.
  await fileSystem.writeBufferToFile("SGVs\nbG8*gd29ybGQ=", at("hello"), (step) =>
    steps.push(step),
  );
  expect(await fileSystem.getFileStringContent(at("hello"))).toBe("Hello world");
  expect(steps).toEqual([0, 50, 100]);
});

test("a file can be downloaded twice at the same time", async () => {
  // Any other path, such as "/broken", promises 100 bytes but breaks the connection after the 4
  // bytes of "half".
  const server = createServer((request, response) => {
    if (request.url === "/whole") response.end("whole");
    else if (request.url === "/refused") response.writeHead(404).end("no such file");
    else response.writeHead(200, { "content-length": 100 }).write("half", () => response.destroy());
  });
  // Port 0 lets the system choose a free port, which is then read from the server.
  await new Promise<void>((listening) => server.listen(0, "127.0.0.1", listening));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const download = () => fileSystem.download(`${address}/whole`, at("file"));
  // The first pair creates the target, the second pair replaces it.
  await Promise.all([download(), download()]);
  await Promise.all([download(), download()]);
  // Both failures are tried on the existing "file", which must keep its content, and on "other",
  // which must not appear.
  for (const name of ["refused", "broken"]) {
    await expect(fileSystem.download(`${address}/${name}`, at("file"))).rejects.toThrow();
    await expect(fileSystem.download(`${address}/${name}`, at("other"))).rejects.toThrow();
  }
  server.close();
  expect(await fileSystem.getFileStringContent(at("file"))).toBe("whole");
  expect(await fileSystem.getFilesInDirectory(at(""))).toEqual(["file"]);
});
