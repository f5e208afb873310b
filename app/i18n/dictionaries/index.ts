import { en } from "./en";
import { es } from "./es";
import { it } from "./it";
import { ja } from "./ja";
import { ko } from "./ko";
import { pt } from "./pt";
import { ru } from "./ru";
import { zh } from "./zh";

/** English text, exactly as the code has it, to the text that the learner sees. */
export type Dictionary = Readonly<Record<string, string>>;

/** By the learner's language. Each is made when it is asked for: a learner needs one. */
export const DICTIONARIES = { en, es, it, ja, ko, pt, ru, zh } satisfies Record<
  string,
  () => Dictionary
>;
