import { CallRecorder } from "../CallRecorder";
import type { Recommender } from "./types";

export const recommendationCalls = new CallRecorder();

/** Knows nothing to recommend until an operator plugs a service in. */
export const recommender = {
  async recommend(call) {
    recommendationCalls.record("recommend", call.userId, call.options);
    return { recommId: "", recomms: [] };
  },
} satisfies Recommender;
