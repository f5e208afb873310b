import { FileSystem } from "@/core/files/FileSystem";
import { fakeFiles, files } from "@/platform/files/index.node";
import { KeptRecordings } from "./KeptRecordings";

vi.mock("./audioLinkOf", () => ({ audioLinkOf: async (id: number) => `http://server/${id}` }));

test("a recording is only downloaded again after an error, and `remove` deletes all files", async () => {
  fakeFiles();
  const download = vi
    .spyOn(FileSystem.prototype, "download")
    .mockRejectedValueOnce("silent")
    .mockImplementation(async (_uri, path) => files.writeText(path, "sound"));
  const recordings = new KeptRecordings();
  await expect(recordings.linkOf(1)).rejects.toBe("silent");
  const path = await recordings.linkOf(1);
  expect(await recordings.linkOf(1)).toBe(path);
  expect(download).toHaveBeenCalledTimes(2);

  const late = recordings.linkOf(2);
  await recordings.remove();
  await late;
  expect(await files.list(files.directories.document ?? "")).toEqual([]);
});
