import { attempt } from "@/core/logging/attempt";
import { LanguageManagerFactory } from "@/i18n/change/LanguageManagerFactory";
import type { Initializator } from "./Initializer";

export class LanguagesListInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the learner's languages", () =>
      new LanguageManagerFactory().getManager().loadUserLanguages(),
    );
  }
}
