/** What a simulated learner uses of the application to learn with quizzes. */
export * from "@/sync/testing/program";
export { prepareQuiz } from "../game/prepareQuiz";
export { answersSaved } from "../results/answersSaved";
export { keepWord } from "../results/keepWord";
