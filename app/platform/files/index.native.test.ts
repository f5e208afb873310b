import { files } from "./index.native";

const device = vi.hoisted(() => ({
  files: new Map<string, Uint8Array>(),
  halfFiles: [""],
  room: 4,
}));

/** Mocks a device with little space, where `write` cuts a file off without an error. */
vi.mock("expo-file-system", () => {
  class File {
    constructor(readonly uri: string) {}
    create = () => void device.files.set(this.uri, new Uint8Array());
    delete = () => void device.files.delete(this.uri);
    write = (bytes: Uint8Array) => void device.files.set(this.uri, bytes.slice(0, device.room));
    moveSync({ uri }: File) {
      device.files.set(uri, device.files.get(this.uri) ?? new Uint8Array());
      this.delete();
    }
    open = () => ({
      close() {},
      writeBytes: (bytes: Uint8Array) => {
        device.halfFiles.push(this.uri);
        this.write(bytes);
        if (bytes.length > device.room) throw new Error("No space left on device");
      },
    });
  }
  const directory = { uri: "file:///data/" };
  return {
    File,
    FileMode: {},
    Paths: { bundle: directory, cache: directory, document: directory },
  };
});

test("writing a file leaves no incomplete file if the device is full", async () => {
  await files.writeBytes("/data/short.mp3", new Uint8Array(4));
  await expect(files.writeBytes("/data/long.mp3", new Uint8Array(5))).rejects.toThrow("No space");
  expect([...device.files.keys()]).toEqual(["file:///data/short.mp3"]);
  expect(device.halfFiles).not.toContain("file:///data/short.mp3");
});
