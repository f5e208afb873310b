import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { fakeFiles, files } from "@/platform/files/index.node";
import { fakeSounds, loadedSounds } from "@/platform/sound/index.node";
import { timers } from "@/platform/timers";
import { AudioPlayer } from "./AudioPlayer";
import { PlayerEventListener } from "./PlayerEventListener";

let server: Server;
let link: string;
let events: string[];
let player: AudioPlayer;

const recordings = async () =>
  (await files.list(files.directories.document ?? "")).filter((name) => name.endsWith(".mp3"));

beforeAll(async () => {
  server = createServer((request, response) => {
    if (request.url === "/silent") response.write("half");
    else if (request.url === "/broken-off") response.destroy();
    else response.writeHead(request.url === "/sound" ? 200 : 404).end("sound");
  });
  await new Promise<void>((resolve) => void server.listen(0, resolve));
  link = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => void server.close().closeAllConnections());

afterEach(() => void vi.restoreAllMocks());

beforeEach(() => {
  fakeFiles();
  fakeSounds();
  events = [];
  const note = (name: string) => () => void events.push(name);
  player = new AudioPlayer({ updateTimeMs: 10 }).setEventListener(
    new PlayerEventListener()
      .addReadyDispatcher(note("ready"))
      .addErrorDispatcher(note("error"))
      .addOnEndDispatcher(note("end")),
  );
});

test("the temporary file of a sound is deleted when the player unloads", async () => {
  await player.load(`${link}/sound`);
  expect(loadedSounds[0]?.source).toBe(`${files.directories.document}${(await recordings())[0]}`);
  await player.unload();
  expect(loadedSounds).toEqual([]);
  expect(await recordings()).toEqual([]);
  expect(events).toEqual(["ready"]);
});

test("unloading a sound doesn't delete its file if the file was already on the device", async () => {
  const path = `${files.directories.document}word.mp3`;
  await files.writeText(path, "sound");
  await player.load(path);
  await player.unload();
  expect(await recordings()).toEqual(["word.mp3"]);
});

test("a sound that is unloaded during its download isn't played", async () => {
  const load = player.load(`${link}/silent`);
  await vi.waitFor(async () =>
    expect(await files.list(files.directories.document ?? "")).not.toEqual([]),
  );
  await player.unload();
  await load;
  player.play();
  expect(events).toEqual([]);
  expect(loadedSounds).toEqual([]);
  expect(await files.list(files.directories.document ?? "")).toEqual([]);
});

test.each([
  ["a missing sound", "missing"],
  ["a sound whose download is cut off", "broken-off"],
])("%s causes exactly one error event", async (_what, name) => {
  const end = vi.fn();
  const fail = vi.fn();
  player.setEventListener(new PlayerEventListener().addErrorDispatcher(fail)).play(end);
  await player.load(`${link}/${name}`);
  expect(fail).toHaveBeenCalledTimes(1);
  expect(player.getDuration()).toBe(0);
  expect(end).not.toHaveBeenCalled();
});

test("loading a sound only deletes temporary files that no player uses", async () => {
  const leftOver = `${files.directories.document}tmp_audio1.mp3`;
  await files.writeText(leftOver, "old");
  await player.load(`${link}/sound`);
  await vi.waitFor(async () => expect(await files.exists(leftOver)).toBe(false));
  const own = await recordings();
  expect(own).toHaveLength(1);
  await new AudioPlayer().load(`${link}/sound`);
  expect(await recordings()).toEqual(expect.arrayContaining(own));
});

test("unloading a player doesn't delete the file of the next player", async () => {
  const remove = files.delete;
  let wait = 0;
  vi.spyOn(files, "delete").mockImplementation(async (path) => {
    wait += 20;
    await timers.wait(wait);
    await remove(path);
  });
  const errors: unknown[] = [];
  const play = () =>
    new AudioPlayer().setEventListener(
      new PlayerEventListener().addErrorDispatcher((error) => void errors.push(error)),
    );
  const [before, next] = [play(), play()];
  await before.load(`${link}/sound`);
  await Promise.all([before.unload(), next.load(`${link}/sound`)]);
  expect(errors).toEqual([]);
  expect(await recordings()).toHaveLength(1);
});
