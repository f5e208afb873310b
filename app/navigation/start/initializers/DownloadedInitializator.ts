import { DownloadedManager } from "@/content/downloads/DownloadedManager";
import { attempt } from "@/core/logging/attempt";
import type { Initializator } from "./Initializer";

export class DownloadedInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the downloads", () => new DownloadedManager().refreshStore());
  }
}
