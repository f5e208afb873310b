/*
 * Checks when recordings are downloaded and deleted, with fake files and a download that just
 * writes a short text.
 */
import { FileSystem } from "@/core/files/FileSystem";
import { fakeFiles, files } from "@/platform/files/index.node";
import { KeptRecordings } from "./KeptRecordings";

vi.mock("./audioLinkOf", () => ({ audioLinkOf: async (id: number) => `http://server/${id}` }));

const download = vi
  .spyOn(FileSystem.prototype, "download")
  .mockImplementation(async (_uri, path) => files.writeText(path, "sound"));

beforeEach(() => fakeFiles());

test("a recording is only downloaded again if the download failed", async () => {
  download.mockRejectedValueOnce("silent");
  const recordings = new KeptRecordings();
  await expect(recordings.linkOf(1)).rejects.toBe("silent");
  const path = await recordings.linkOf(1);
  expect(await recordings.linkOf(1)).toBe(path);
  // The failed call and its retry; the third call shares the finished download.
  expect(download).toHaveBeenCalledTimes(2);
});

test("`remove` deletes all recordings, even one that is still being downloaded", async () => {
  const recordings = new KeptRecordings();
  await recordings.linkOf(1);
  // Not awaited, so `remove` starts while this download is pending and has to wait for it before
  // deleting.
  const late = recordings.linkOf(2);
  await recordings.remove();
  await late;
  expect(await files.list(files.directories.document ?? "")).toEqual([]);
});
