import { contentArchive, definitionsArchive, setArchive, speechArchive } from "../archive/archives";
import { seal } from "../archive/seal";
import { loadPair } from "../content/load";
import { media } from "../media/media";
import { numberOf, textOf } from "../requests/fields";
import { FileResponse, HttpError } from "../requests/responses";
import { editedSince } from "../state/editions";
import type { Actions } from "./Action";
import type { OwnSet } from "./flashcards";

const missing = (what: string, id: number) =>
  new HttpError(404, "not-found", `There is no ${what} ${id}.`);

const asZip = (bytes: Uint8Array) => new FileResponse(bytes, "application/zip");

export const fileActions: Actions = {
  definitions: ({ pair, body, state }) => {
    const { changed, removed } = editedSince(state, pair, "definition", body.date);
    const archive = definitionsArchive(pair, changed, removed, state.now());
    return new FileResponse(seal(archive, "definitions", state.randomBytes));
  },

  "content-zip": ({ pair, body }) => {
    const id = numberOf(body, "id");
    const content = loadPair(pair).contents.find((one) => one.id === id);
    if (!content) throw missing("item", id);
    return asZip(contentArchive(loadPair(pair), content));
  },

  "flashcard-zip": ({ pair, body, ledger }) => {
    const id = numberOf(body, "id");
    const official = loadPair(pair).sets.find((set) => set.id === id)?.definitionIds;
    const own = ledger<OwnSet>("sets").get(id)?.words;
    const words = official ?? own?.map(({ definition_id }) => definition_id);
    if (!words) throw missing("flashcard set", id);
    return asZip(setArchive(loadPair(pair), words));
  },

  "get-audio-list-zip": ({ fields }) =>
    asZip(speechArchive(JSON.parse(textOf(fields, "ids")).map(Number))),

  "get-mp3": ({ pair, query }) => {
    const id = numberOf(query, "id");
    const sound = media.contentSound(pair, id);
    if (!sound) throw missing("sound of item", id);
    return new FileResponse(sound, "audio/mpeg", { "cache-control": "private, max-age=3600" });
  },
};
