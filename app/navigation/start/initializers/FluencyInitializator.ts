import { attempt } from "@/core/logging/attempt";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import type { Initializator } from "./Initializer";

export class FluencyInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading what the learner knows", () => new FluencyManager().refreshStore());
  }
}
