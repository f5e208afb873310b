/** The parts of the app that a simulated learner needs to take quizzes. */
export * from "@/sync/testing/appExports";
export { prepareQuiz } from "../game/prepareQuiz";
export { answersSaved } from "../results/answersSaved";
export { keepWord } from "../results/keepWord";
