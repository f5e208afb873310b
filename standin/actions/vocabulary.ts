import { listOf } from "../requests/fields";
import type { Actions, LearnerCall } from "./Action";
import { newChanges } from "./newChanges";

export interface VocabularyWord {
  content_id: number | null;
  caption_id: number | null;
  definition_id: number;
  date_added: number;
  is_visible: number;
  added_by_user: number;
  is_already_known: number;
}

/** The spaced repetition data of a word or a caption. */
export interface Fluency {
  entity_type: "word" | "caption";
  entity_id: number;
  l1_correct_quiz: number;
  l1_incorrect_quiz: number;
  l2_correct_quiz: number;
  l2_incorrect_quiz: number;
  EF: number;
  interval: number;
  iteration: number;
  due: number;
  last_answer: number;
  understood: boolean;
}

interface FluencyChange extends Omit<Fluency, "entity_type" | "entity_id"> {
  entity: number;
  type: Fluency["entity_type"];
  already_known_date?: number;
}

interface KnownCaption {
  id: number;
  last_updated: number;
}

const wordKey = ({ definition_id }: VocabularyWord) => definition_id;
/** Identifies a change. Its date isn't enough: a word may change twice in the same second. */
const wordIdentity = ({ definition_id, date_added, is_visible, content_id }: VocabularyWord) =>
  [definition_id, date_added, is_visible, content_id].join(" ");
const fluencyKey = ({ type, entity }: FluencyChange) => `${type} ${entity}`;

/** Identifies a change. Leaves out fields such as `understood`, which devices add when sending. */
const fluencyIdentity = (row: FluencyChange) =>
  [
    ...[fluencyKey(row), row.last_answer, row.interval, row.iteration],
    ...[row.l1_correct_quiz, row.l1_incorrect_quiz, row.l2_correct_quiz, row.l2_incorrect_quiz],
  ].join(" ");

/** Adds a word to the vocabulary as soon as the learner has started to learn it. */
function addStartedWord(call: LearnerCall, id: number): void {
  const { state, account, pair } = call;
  // Written without this device's session, so that the device is sent the word, too.
  const words = state.ledger<VocabularyWord>(account.id, pair, "vocab");
  if (words.get(id)) return;
  const word = {
    content_id: null,
    caption_id: null,
    definition_id: id,
    date_added: state.now(),
    is_visible: 1,
    added_by_user: 0,
    is_already_known: 0,
  };
  words.put(id, word);
  // Devices will send the word back. This marks it as already received.
  newChanges(call, "vocab", [word], wordKey, wordIdentity);
}

export const vocabularyActions: Actions = {
  vocab: (call) => {
    const words = call.ledger<VocabularyWord>("vocab");
    const sent = listOf<VocabularyWord>(call.body, "vocab");
    for (const word of newChanges(call, "vocab", sent, wordKey, wordIdentity))
      words.put(wordKey(word), word);
    return { vocab: words.news(call.body.date) };
  },

  "user-fluency": (call) => {
    const fluency = call.ledger<Fluency>("fluency");
    const known = call.ledger<KnownCaption>("known captions");
    const answered = listOf<FluencyChange>(call.body, "fluency");
    for (const row of newChanges(call, "fluency", answered, fluencyKey, fluencyIdentity)) {
      const { entity, type, already_known_date: _, ...rest } = row;
      fluency.put(fluencyKey(row), { entity_type: type, entity_id: entity, ...rest });
      if (type === "caption") known.delete(entity);
      else addStartedWord(call, entity);
    }
    const captions = listOf<KnownCaption>(call.body, "captions");
    for (const caption of newChanges(call, "known captions", captions, ({ id }) => id)) {
      known.put(caption.id, caption);
      fluency.delete(`caption ${caption.id}`);
    }
    const { date } = call.body;
    return {
      actions: { captions: known.news(date).map(({ id }) => id), fluency: fluency.news(date) },
    };
  },
};
