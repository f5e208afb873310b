// biome-ignore lint/suspicious/noExplicitAny: each kind of data has different rows
type ServerRow = any;
type States = [id: unknown, state: unknown][];

/** A kind of data that must be the same on the server and on all devices in the end. */
interface DataKind {
  /** The name of the kind in the expected state. */
  kind: string;
  /** The name under which the server stores the data. */
  ledger: string;
  /** Returns the IDs and states in a server row. `sets` contains the learner's sets by ID. */
  read(row: ServerRow, sets: ReadonlyMap<number, ServerRow>): States;
  /** Selects the "id" and "state" of all data of this kind on a device. */
  query: string;
}

/**
 * Right answers by device: the simulated phone only raises `l1`, the tablet only `l2`, so a lost
 * answer can be traced.
 */
const answersOf = (row: ServerRow) => `${row.l1_correct_quiz} ${row.l2_correct_quiz}`;
const ANSWERS = "l1_corr_quiz || ' ' || l2_corr_quiz";

export const DATA_KINDS: DataKind[] = [
  {
    kind: "setting",
    ledger: "settings",
    // The server stores settings with the account, so `LearnerOnServer` reads them.
    read: () => [],
    query: "SELECT 'goal' AS id, dailygoal AS state FROM QVUser WHERE dailygoal <> 500",
  },
  {
    kind: "word",
    ledger: "vocab",
    read: ({ content_id, definition_id, is_already_known, is_visible }) => [
      [definition_id, `${is_already_known ? "known" : is_visible} from ${content_id}`],
    ],
    query: `SELECT definition AS id, iif(isalreadyknown = 1, 'known', isvisible) || ' from '
      || ifnull(content, 'null') AS state FROM QVVocab`,
  },
  {
    kind: "answer",
    ledger: "fluency",
    read: (row) => (row.entity_type === "word" ? [[row.entity_id, answersOf(row)]] : []),
    query: `SELECT definition AS id, ${ANSWERS} AS state FROM QVFluency
      WHERE definition > 0 AND l1_corr_quiz + l2_corr_quiz > 0`,
  },
  {
    kind: "caption",
    ledger: "fluency",
    read: (row) => (row.entity_type === "word" ? [] : [[row.entity_id, answersOf(row)]]),
    query: `SELECT caption AS id, ${ANSWERS} AS state FROM QVFluency WHERE caption > 0`,
  },
  {
    kind: "status",
    ledger: "statuses",
    read: (row) => (row.progress_count ? [[row.content_id, row.progress_count]] : []),
    query: "SELECT pk AS id, watch_count AS state FROM QVContentStatus WHERE watch_count > 0",
  },
  {
    kind: "lesson",
    ledger: "statuses",
    read: (row) => (row.lesson_watch_status ? [[row.content_id, "watched"]] : []),
    query: "SELECT pk AS id, 'watched' AS state FROM QVContentStatus WHERE is_lesson_watched = 1",
  },
  {
    kind: "favorite",
    ledger: "favorite",
    read: (row) => [[row.content_id, row.action === "add" ? 1 : 0]],
    query: "SELECT pk AS id, isfavorite AS state FROM QVLearning",
  },
  {
    kind: "favorite set",
    ledger: "subscriptions",
    read: ({ favorite, id, subscribed }) => (subscribed ? [[id, favorite]] : []),
    query: `SELECT f.pk AS id, is_favorite AS state FROM QVUserFlashcard u
      JOIN QVFlashcard f ON f.pk = u.pk`,
  },
  {
    kind: "stars",
    ledger: "ratings",
    read: (row) => [[row.id, row.rated]],
    query: `SELECT entity AS id, group_concat(rated) AS state FROM QVRating
      WHERE rated > 0 GROUP BY entity`,
  },
  {
    kind: "playlist",
    ledger: "playlists",
    read: ({ isDeleted, title }) => (isDeleted ? [] : [[title, "here"]]),
    query: "SELECT title AS id, 'here' AS state FROM QVPlaylist",
  },
  {
    kind: "item",
    ledger: "playlists",
    read: ({ items, title }, sets) =>
      items.map(({ id }: { id: number }) => [`${sets.get(id)?.name ?? id} of ${title}`, "here"]),
    query: `SELECT iif(entity_type = 'content', entity, name) || ' of ' || title AS id, 'here' AS state
      FROM QVPlaylistItem i JOIN QVPlaylist p ON p.pk = i.playlist
      LEFT JOIN QVFlashcard f ON f.pk = entity`,
  },
  {
    kind: "set",
    ledger: "sets",
    read: ({ action, name }) => (action === "remove" ? [] : [[name, "here"]]),
    query: `SELECT name AS id, 'here' AS state FROM QVFlashcard f
      JOIN QVUserFlashcard u ON u.pk = f.pk WHERE is_official = 0`,
  },
  {
    kind: "set word",
    ledger: "sets",
    read: ({ action, name, words }) =>
      action === "remove"
        ? []
        : words.map((word: ServerRow) => [`${word.definition_id} of ${name}`, "here"]),
    query: `SELECT definition || ' of ' || name AS id, 'here' AS state FROM QVFlashcard f
      JOIN QVFlashcardWord w ON w.flashcard = f.pk WHERE is_official = 0`,
  },
];
