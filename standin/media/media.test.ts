/*
 * Checks the stored recordings and posters against the content, and the timing of a finished
 * soundtrack against its film data. The first two tests collect everything that is missing, so one
 * failure lists it all.
 */
import { loadPair } from "../content/load";
import { PAIR_CODES } from "../content/pairs";
import { media } from "./media";

const pairs = PAIR_CODES.map(loadPair).filter(({ contents }) => contents.length);

test("all words and sentences that need a recording have one", () => {
  for (const { code, speeches } of pairs) {
    const silent = speeches.filter(({ id }) => !media.speech(id)).map(({ text }) => text);
    expect(silent, `${code}: run standin/media/speak.mts`).toEqual([]);
  }
});

test("all items, sets, courses and words have a picture", () => {
  for (const { code, contents, sets, courses, definitions } of pairs) {
    const asked = Object.entries({
      content: contents,
      deck: sets,
      course: courses,
      "definitions-images": definitions,
    });
    const bare = asked.flatMap(([type, things]) =>
      things.filter(({ id }) => !media.poster(code, type, id)).map(({ id }) => id),
    );
    expect(bare, `${code}: run standin/media/drawPosters.mts`).toEqual([]);
    // An unknown id must give no picture. For decks this needs 99_999 to stay below FIRST_OWN_SET,
    // because ids from there on share one picture.
    for (const [type] of asked) expect(media.poster(code, type, 99_999)).toBeUndefined();
  }
});

test("the second line of a film is spoken at its start time", () => {
  const film = JSON.parse(`${Buffer.from(media.player("es-1.json")?.bytes ?? [])}`);
  const sound = Buffer.from(media.player("es-1.mp3")?.bytes ?? []);
  const firstFrame = 192;
  // Sound is counted in whole blocks of 96 bytes for 0.024 seconds, so 1.2 seconds are 50 blocks
  // or 4800 bytes. Rounding to blocks keeps the offset on a block boundary.
  const bytesIn = (seconds: number) => Math.round(seconds / 0.024) * 96;
  expect(sound.length - firstFrame).toBe(bytesIn(film.duration));
  const { audio, start } = film.lines[1];
  const line = Buffer.from(media.speech(audio) ?? []).subarray(firstFrame);
  const place = firstFrame + bytesIn(start);
  expect(sound.subarray(place, place + line.length).equals(line)).toBe(true);
});
