/*
 * Runs the bundled app against a simulated server and checks how a word marked as known elsewhere
 * merges with the same word added on this device. The server refuses vocabulary requests while the
 * device is being set up, so the known word is in the ledger before a vocabulary sync can succeed.
 * After the sync, the device's row and the ledger must agree.
 */
import { bundleApp } from "../testing/bundleApp";
import { SimulatedWorld } from "../testing/SimulatedWorld";

const WORD = 1;
const CONTENT = 12;

/** The learner has marked the word as known on another device. */
const KNOWN = {
  ...{ definition_id: WORD, content_id: null, caption_id: null, date_added: 1755600000 },
  ...{ is_visible: 1, added_by_user: 0, is_already_known: 1 },
};

test.each([
  ["stays known if a quiz on this device adds it", undefined, 1],
  ["is no longer known if the learner adds it on this device", CONTENT, 0],
])("a word marked as known on another device %s", async (_what, content, known) => {
  const world = new SimulatedWorld(await bundleApp());
  let isRefused = true;
  const { app, device } = await world.addDevice({
    async send(url, call) {
      if (isRefused && url.includes("=vocab"))
        return { status: 500, headers: {}, bytes: Buffer.from("{}") };
      return world.server.respond(url, call);
    },
  });
  isRefused = false;
  const { account } = world.server.learner;
  const words = world.server.state.ledger(account.id, "es-en", "vocab");
  words.put(WORD, KNOWN);

  // The last flag is the opposite of `content`: true for the quiz, which has no content, and false
  // for content 12.
  const adding = new app.VocabSaver().addDefinitionToVocab(
    ...([WORD, account.id, undefined, content, false, !content] as const),
  );
  await world.time.until(adding);
  const manager = app.SynchronizeManager.getInstance();
  await world.time.until(manager.syncUnit(app.SyncUnit.VOCAB));
  const rows = await device.read("SELECT isalreadyknown AS known FROM QVVocab");
  await world.end();
  expect(rows).toEqual([{ known }]);
  expect(words.get(WORD)).toMatchObject({ is_already_known: known });
});
