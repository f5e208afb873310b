import { attempt } from "@/core/logging/attempt";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import type { Initializator } from "./Initializer";

export class SystemFlashcardsInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Counting the learner's words", () => new SystemFlashcardsRefresher().refresh());
  }
}
