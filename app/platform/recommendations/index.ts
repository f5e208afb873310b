import { CallRecorder } from "../CallRecorder";
import type { Recommender } from "./types";

export const recommendationCalls = new CallRecorder();

/** Recommends nothing until a real service is plugged in. */
export const recommender = {
  async recommend(call) {
    recommendationCalls.record("recommend", call.userId, call.options);
    return { recommId: "", recomms: [] };
  },
} satisfies Recommender;
