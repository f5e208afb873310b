import { loadPair } from "../content/load";
import { definitionIdsOf } from "../content/pairBuilder";
import type { Actions, LearnerCall } from "./Action";
import type { OwnSet } from "./flashcards";
import type { Playlist } from "./playlists";
import type { Fluency, VocabularyWord } from "./vocabulary";

interface Progress {
  learned: number;
  strength: number;
}

/** The number of correct answers after which a word can count as well known. */
const ROUNDS = 3;
const NONE: Progress = { learned: 0, strength: 0 };

const percent = (part: number, whole: number) => (whole ? Math.round((part * 100) / whole) : 0);

function average(parts: Progress[]): Progress {
  const of = (name: keyof Progress) =>
    Math.round(parts.reduce((sum, part) => sum + part[name], 0) / (parts.length || 1));
  return { learned: of("learned"), strength: of("strength") };
}

/**
 * Returns a function that calculates the progress in a list of words. `learned` is the percentage
 * of words begun, `strength` the percentage of these that are well known and not due.
 */
function wordProgress(call: LearnerCall): (definitionIds: Iterable<number>) => Progress {
  const now = call.state.now();
  const words = call.ledger<VocabularyWord>("vocab").all();
  const known = new Set(words.flatMap((word) => (word.is_already_known ? word.definition_id : [])));
  const answered = new Map(
    call
      .ledger<Fluency>("fluency")
      .all()
      .flatMap((row) => (row.entity_type === "word" ? [[row.entity_id, row]] : [])),
  );
  const rounds = (row?: Fluency) => Math.max(row?.l1_correct_quiz ?? 0, row?.l2_correct_quiz ?? 0);
  const isFirm = (row?: Fluency) => rounds(row) >= ROUNDS && (row?.due ?? 0) > now;
  return (definitionIds) => {
    const ids = [...definitionIds];
    const begun = ids.filter((id) => known.has(id) || rounds(answered.get(id)) > 0);
    const firm = begun.filter((id) => known.has(id) || isFirm(answered.get(id)));
    return {
      learned: percent(begun.length, ids.length),
      strength: percent(firm.length, begun.length),
    };
  };
}

type ProgressById = Map<number, Progress>;

/**
 * Progress by kind and id. The kinds have the names of the response to "progress-all": a "playlist"
 * is a course, and a "user-playlist" is one of the learner's own playlists.
 */
function allProgress(call: LearnerCall) {
  const { contents, sets, courses } = loadPair(call.pair);
  const ofWords = wordProgress(call);
  const content: ProgressById = new Map(
    contents.map(({ id, captions }) => [id, ofWords(definitionIdsOf(captions, true))]),
  );
  const flashcard: ProgressById = new Map([
    ...sets.map(({ id, definitionIds }) => [id, ofWords(definitionIds)] as const),
    ...call
      .ledger<OwnSet>("sets")
      .all()
      .map(({ id, words }) => [id, ofWords(words.map((word) => word.definition_id))] as const),
  ]);
  const playlist: ProgressById = new Map();
  const parts: Record<string, ProgressById> = { content, flashcard, deck: flashcard, playlist };
  const ofItems = (items: { type: string; id: number }[]) =>
    average(items.map(({ type, id }) => parts[type]?.get(id) ?? NONE));
  // Units come first, because the progress of a course is the average of its units.
  const unitsFirst = courses.toSorted((a, b) => b.type.localeCompare(a.type));
  for (const { id, items } of unitsFirst) playlist.set(id, ofItems(items));
  const own = call.ledger<Playlist>("playlists").all();
  const ownPlaylists: ProgressById = new Map(own.map(({ id, items }) => [id, ofItems(items)]));
  return { content, flashcard, playlist, "user-playlist": ownPlaylists };
}

const begunOnly = (progress: ProgressById) =>
  [...progress].filter(([, { learned }]) => learned > 0).map(([id, rest]) => ({ id, ...rest }));

export const progressActions: Actions = {
  "progress-all": (call) => ({
    data: Object.fromEntries(
      Object.entries(allProgress(call)).map(([kind, progress]) => [kind, begunOnly(progress)]),
    ),
  }),

  progress: (call) => {
    const { type, id } = call.body;
    const { content, flashcard, playlist, "user-playlist": own } = allProgress(call);
    // This request uses other names for the kinds: here, a "playlist" is one of the learner's own.
    const byKind: Record<string, ProgressById> = {
      content,
      flashcard,
      course: playlist,
      playlist: own,
    };
    return { progress: byKind[String(type)]?.get(Number(id)) ?? NONE };
  },
};
