import { attempt } from "@/core/logging/attempt";
import { afterFirstPage } from "../afterFirstPage";
import type { Initializator } from "./Initializer";

export class LanguagesListInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the learner's languages", async () => {
      await afterFirstPage();
      const { LanguageManagerFactory } = await import("@/languages/LanguageManagerFactory");
      await new LanguageManagerFactory().getManager().loadUserLanguages();
    });
  }
}
