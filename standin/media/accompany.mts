// Adds guitar music to the items that are songs. Record their sentences first.
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { loadPair } from "../content/load";
import { PAIR_CODES } from "../content/pairs";
import { SONGS_FOLDER, songOf } from "./sound/contentSound";
import { joinSounds } from "./sound/joinSounds";
import { LAME_OPTIONS, RAW } from "./sound/mp3";
import { accompany } from "./sound/music";
import { run } from "./sound/run";

/**
 * A code such as "es-en" passes; pairs with another ending aren't loaded at all.
 */
const pairs = PAIR_CODES.filter((code) => code.endsWith("-en")).map(loadPair);

mkdirSync(SONGS_FOLDER, { recursive: true });
for (const { learnt, contents } of pairs) {
  for (const content of contents) {
    const song = songOf(content);
    if (!song) continue;
    const spoken = joinSounds(learnt, content.captions, content.start + content.duration);
    const { buffer, byteOffset, length } = await run(["sox", "-t", "mp3", "-", ...RAW], spoken);
    // A Buffer can be a view of a larger block of memory, so exactly its own bytes are copied out.
    // The copy starts at 0, whereas Int16Array throws for a view with an odd offset. It also
    // throws if the number of bytes is odd.
    const voice = new Int16Array(buffer.slice(byteOffset, byteOffset + length));
    const sound = await run(["lame", ...LAME_OPTIONS], Buffer.from(accompany(voice, song).buffer));
    // Named by videoId, so another run replaces the earlier song.
    writeFileSync(path.join(SONGS_FOLDER, `${content.videoId}.mp3`), sound);
  }
}
