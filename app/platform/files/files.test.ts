import { createServer, type RequestListener, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { fakeNetwork } from "../network/index.node";
import { fakeFiles, files } from "./index.node";

const SIZE = 300_000;

const text = Array.from({ length: 50_000 }, (_, index) => index).join();

/**
 * Serves a file, but breaks the connection after the first and the second third. If `restFrom`
 * returns false, the file has changed since the first response.
 */
const halting =
  (restFrom: (start: number) => Buffer | false): RequestListener =>
  ({ headers }, response) => {
    const start = Number(/^bytes=(\d+)-$/.exec(headers.range ?? "")?.[1] ?? 0);
    const rest = restFrom(start);
    if (!rest || (start > 0 && headers["if-range"] !== '"1"')) return void response.end("new");
    response.writeHead(start ? 206 : 200, {
      "accept-ranges": "bytes",
      "content-length": rest.length,
      etag: '"1"',
    });
    const piece = rest.subarray(0, text.length / 3 + 1);
    response.write(piece, () => (piece.length < rest.length ? response.destroy() : response.end()));
  };

const responses: Record<string, RequestListener> = {
  "/whole": (_, response) => {
    response.writeHead(200, { "content-length": SIZE });
    response.end(Buffer.alloc(SIZE, "a"));
  },
  "/missing": (_, response) => void response.writeHead(404).end("not here"),
  "/broken": (_, response) => {
    response.writeHead(200, { "content-length": SIZE });
    response.write(Buffer.alloc(SIZE / 2), () => response.destroy());
  },
  "/halting": halting((start) => Buffer.from(text.slice(start))),
  "/changing": halting((start) => start === 0 && Buffer.from(text)),
  "/endless": (_, response) => void response.writeHead(200).write("a"),
};

let server: Server;
const address = (path: string) =>
  `http://localhost:${(server.address() as AddressInfo).port}${path}`;
const path = (name: string) => `${files.directories.cache}${name}`;

beforeAll(async () => {
  server = createServer((request, response) => responses[request.url ?? ""]?.(request, response));
  await new Promise<void>((resolve) => void server.listen(0, resolve));
});
afterAll(() => void server.close().closeAllConnections());

beforeEach(() => void fakeFiles());

test("a download reports its progress and returns the status", async () => {
  const reports: (number | undefined)[][] = [];
  const onProgress = (...report: (number | undefined)[]) => void reports.push(report);
  expect(await files.download(address("/whole"), path("a"), { onProgress })).toBe(200);
  expect(reports.at(-1)).toEqual([SIZE, SIZE]);
  expect(await files.size(path("a"))).toBe(SIZE);
  expect(await files.download(address("/missing"), path("a"))).toBe(404);
  expect(await files.readText(path("a"))).toBe("not here");
});

test("a download continues after a lost connection if the file hasn't changed", async () => {
  const reports: unknown[][] = [];
  const onProgress = (...report: unknown[]) => void reports.push(report);
  expect(await files.download(address("/halting"), path("a"), { onProgress })).toBe(200);
  expect(await files.readText(path("a"))).toBe(text);
  expect(reports.at(-1)).toEqual([text.length, text.length]);
  await expect(files.download(address("/changing"), path("b"))).rejects.toThrow("status 200");
  expect(await files.exists(path("b"))).toBe(false);
});

test("a download fails if no data arrives for a minute", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  let download: Promise<unknown> = Promise.resolve();
  await new Promise<void>((onProgress) => {
    download = expect(
      files.download(address("/endless"), path("a"), { onProgress: () => onProgress() }),
    ).rejects.toThrow("silent");
  });
  await vi.advanceTimersByTimeAsync(60_000);
  await download;
  vi.useRealTimers();
});

test("the request for a download is aborted if the file can't be written", async () => {
  const end = new Promise((resolve) => {
    server.once("request", (_, response) => void response.once("close", resolve));
  });
  await expect(files.download(address("/endless"), path("missing/a"))).rejects.toThrow("ENOENT");
  await end;
});

test("an existing file stays unchanged if a download fails", async () => {
  await files.writeText(path("a"), "earlier");
  await expect(files.download(address("/broken"), path("a"))).rejects.toThrow();

  const call = new AbortController();
  const cancelled = files.download(address("/endless"), path("a"), {
    signal: call.signal,
    onProgress: () => call.abort(),
  });
  await expect(cancelled).rejects.toMatchObject({ name: "AbortError" });

  fakeNetwork(false);
  await expect(files.download(address("/whole"), path("a"))).rejects.toThrow();
  fakeNetwork();

  expect(await files.readText(path("a"))).toBe("earlier");
  expect(await files.list(files.directories.cache ?? "")).toEqual(["a"]);
});

test("moving a file replaces an existing file at the target", async () => {
  await files.writeText(path("a"), "new");
  await files.writeText(path("b"), "old");
  await files.move(path("a"), path("b"));
  expect(await files.readText(path("b"))).toBe("new");
  await expect(files.move(path("a"), path("b"))).rejects.toThrow();
  expect(await files.exists(path("b"))).toBe(true);
});
