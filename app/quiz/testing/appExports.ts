/** The parts of the app that a simulated learner needs to take quizzes. */
export * from "@/sync/testing/appExports";
export { prepareQuiz } from "../game/prepareQuiz";
export { keepWord } from "../results/keepWord";
export { waitForSavedAnswers } from "../results/waitForSavedAnswers";
