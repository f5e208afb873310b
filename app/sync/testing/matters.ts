// biome-ignore lint/suspicious/noExplicitAny: each matter has rows of its own
type ServerRow = any;
type States = [id: unknown, state: unknown][];

/** One kind of thing that the server and all devices must agree on in the end. */
interface Matter {
  /** As in the diary. */
  kind: string;
  /** Under which name the server keeps it. */
  matter: string;
  /** What one row of the server says; it knows the learner's sets by their numbers. */
  read(row: ServerRow, sets: ReadonlyMap<number, ServerRow>): States;
  /** Gives "id" and "state" of each thing on a device. */
  query: string;
}

/** Each device has a counter of its own: the first the phone, the second the tablet. */
const answersOf = (row: ServerRow) => `${row.l1_correct_quiz} ${row.l2_correct_quiz}`;
const ANSWERS = "l1_corr_quiz || ' ' || l2_corr_quiz";

export const MATTERS: Matter[] = [
  {
    kind: "setting",
    matter: "settings",
    // The server keeps them with the account, not by language.
    read: () => [],
    query: "SELECT 'goal' AS id, dailygoal AS state FROM QVUser WHERE dailygoal <> 500",
  },
  {
    kind: "word",
    matter: "vocab",
    read: ({ content_id, definition_id, is_already_known, is_visible }) => [
      [definition_id, `${is_already_known ? "known" : is_visible} from ${content_id}`],
    ],
    query: `SELECT definition AS id, iif(isalreadyknown = 1, 'known', isvisible) || ' from '
      || ifnull(content, 'null') AS state FROM QVVocab`,
  },
  {
    kind: "answer",
    matter: "fluency",
    read: (row) => (row.entity_type === "word" ? [[row.entity_id, answersOf(row)]] : []),
    query: `SELECT definition AS id, ${ANSWERS} AS state FROM QVFluency
      WHERE definition > 0 AND l1_corr_quiz + l2_corr_quiz > 0`,
  },
  {
    kind: "caption",
    matter: "fluency",
    read: (row) => (row.entity_type === "word" ? [] : [[row.entity_id, answersOf(row)]]),
    query: `SELECT caption AS id, ${ANSWERS} AS state FROM QVFluency WHERE caption > 0`,
  },
  {
    kind: "status",
    matter: "statuses",
    read: (row) => (row.progress_count ? [[row.content_id, row.progress_count]] : []),
    query: "SELECT pk AS id, watch_count AS state FROM QVContentStatus WHERE watch_count > 0",
  },
  {
    kind: "lesson",
    matter: "statuses",
    read: (row) => (row.lesson_watch_status ? [[row.content_id, "watched"]] : []),
    query: "SELECT pk AS id, 'watched' AS state FROM QVContentStatus WHERE is_lesson_watched = 1",
  },
  {
    kind: "favourite",
    matter: "favorite",
    read: (row) => [[row.content_id, row.action === "add" ? 1 : 0]],
    query: "SELECT pk AS id, isfavorite AS state FROM QVLearning",
  },
  {
    kind: "favourite set",
    matter: "subscriptions",
    read: ({ favorite, id, subscribed }) => (subscribed ? [[id, favorite]] : []),
    query: `SELECT f.pk AS id, is_favorite AS state FROM QVUserFlashcard u
      JOIN QVFlashcard f ON f.pk = u.pk`,
  },
  {
    kind: "stars",
    matter: "ratings",
    read: (row) => [[row.id, row.rated]],
    query: `SELECT entity AS id, group_concat(rated) AS state FROM QVRating
      WHERE rated > 0 GROUP BY entity`,
  },
  {
    kind: "playlist",
    matter: "playlists",
    read: ({ isDeleted, title }) => (isDeleted ? [] : [[title, "here"]]),
    query: "SELECT title AS id, 'here' AS state FROM QVPlaylist",
  },
  {
    kind: "item",
    matter: "playlists",
    read: ({ items, title }, sets) =>
      items.map(({ id }: { id: number }) => [`${sets.get(id)?.name ?? id} of ${title}`, "here"]),
    query: `SELECT iif(entity_type = 'content', entity, name) || ' of ' || title AS id, 'here' AS state
      FROM QVPlaylistItem i JOIN QVPlaylist p ON p.pk = i.playlist
      LEFT JOIN QVFlashcard f ON f.pk = entity`,
  },
  {
    kind: "set",
    matter: "sets",
    read: ({ action, name }) => (action === "remove" ? [] : [[name, "here"]]),
    query: `SELECT name AS id, 'here' AS state FROM QVFlashcard f
      JOIN QVUserFlashcard u ON u.pk = f.pk WHERE is_official = 0`,
  },
  {
    kind: "set word",
    matter: "sets",
    read: ({ action, name, words }) =>
      action === "remove"
        ? []
        : words.map((word: ServerRow) => [`${word.definition_id} of ${name}`, "here"]),
    query: `SELECT definition || ' of ' || name AS id, 'here' AS state FROM QVFlashcard f
      JOIN QVFlashcardWord w ON w.flashcard = f.pk WHERE is_official = 0`,
  },
];
