/*
 * Writes each animation as a JSON file into one folder. Ten documents are plain objects that exist
 * once their modules are imported, and they are saved synchronously. The learning animation needs
 * rendered pictures, so it is built inside a studio and saved last.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { coloredLoader } from "./animations/coloredLoader";
import { quizCelebrating } from "./animations/quizCelebrating";
import { quizCompleted } from "./animations/quizCompleted";
import { quizLearning } from "./animations/quizLearning";
import { quizLike } from "./animations/quizLike";
import { quizRocked } from "./animations/quizRocked";
import { quizStudent } from "./animations/quizStudent";
import { signupCelebrating } from "./animations/signupCelebrating";
import { signupHappy } from "./animations/signupHappy";
import { signupTarget } from "./animations/signupTarget";
import { voiceReplay } from "./animations/voiceReplay";
import { inStudio } from "./studio";

/** Generates the app's animations: `npx tsx app/assets/draw/drawAnimations.ts`. */

const DOCUMENTS = {
  "voice-replay": voiceReplay,
  "colored-loader": coloredLoader,
  "signup-happy": signupHappy,
  "signup-target": signupTarget,
  "signup-celebrating": signupCelebrating,
  "quiz-celebrating": quizCelebrating,
  "quiz-completed": quizCompleted,
  "quiz-like": quizLike,
  "quiz-rocked": quizRocked,
  "quiz-student": quizStudent,
};
/**
 * Relative to this script, so the working directory doesn't matter.
 */
const FOLDER = path.join(import.meta.dirname, "../animations");

/**
 * Shortens the numbers in a document. One decimal is enough for positions. Colors and easing curves
 * range from 0 to 1 and need more.
 */
const shortNumbers = (_key: string, value: unknown) => {
  if (typeof value !== "number") return value;
  // For example, 123.456 becomes 123.5, but 0.4567 becomes 0.457.
  const digits = Math.abs(value) > 1 ? 10 : 1000;
  return Math.round(value * digits) / digits;
};

const save = (name: string, document: object) =>
  writeFileSync(path.join(FOLDER, `${name}.json`), JSON.stringify(document, shortNumbers));

// Has to come before the first save, since writeFileSync doesn't create missing folders.
mkdirSync(FOLDER, { recursive: true });
for (const [name, document] of Object.entries(DOCUMENTS)) save(name, document);
// Nothing waits for this promise here, but Node.js reports a rejection as unhandled and exits with
// an error. The other files are already written by then.
void inStudio(async (draw) => save("quiz-learning", await quizLearning(draw)));
