import { attempt } from "@/core/logging/attempt";
import { ProgressManager } from "@/database/progress/ProgressManager";
import type { Initializator } from "./Initializer";

export class ProgressInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the progress", () => new ProgressManager().refreshStore());
  }
}
