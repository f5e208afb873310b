/** One kind of thing that the server and all devices must agree on in the end. */
interface Matter {
  /** As in the diary. */
  kind: string;
  /** Under which name the server keeps it, and what it says of one. */
  onServer: { matter: string; read(row: ServerRow): [id: unknown, state: unknown] };
  /** Gives "id" and "state". */
  onDevice: string;
}

// biome-ignore lint/suspicious/noExplicitAny: each matter has rows of its own
type ServerRow = any;

export const MATTERS: Matter[] = [
  {
    kind: "word",
    onServer: {
      matter: "vocab",
      read: (row) => [row.definition_id, `${row.is_visible} from ${row.content_id}`],
    },
    onDevice: "SELECT definition AS id, isvisible || ' from ' || content AS state FROM QVVocab",
  },
  {
    kind: "answer",
    onServer: {
      matter: "fluency",
      read: (row) => [row.entity_type === "word" && row.entity_id, row.l2_correct_quiz],
    },
    onDevice: "SELECT definition AS id, l2_corr_quiz AS state FROM QVFluency WHERE definition > 0",
  },
  {
    kind: "caption",
    onServer: {
      matter: "fluency",
      read: (row) => [row.entity_type !== "word" && row.entity_id, row.l2_correct_quiz],
    },
    onDevice: "SELECT caption AS id, l2_corr_quiz AS state FROM QVFluency WHERE caption > 0",
  },
];
