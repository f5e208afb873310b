import { LanguageManagerFactory } from "@/i18n/change/LanguageManagerFactory";
import { attempt } from "../attempt";
import type { Initializator } from "./Initializer";

export class LanguagesListInitializator implements Initializator {
  async init(): Promise<void> {
    void attempt("Loading the learner's languages", () =>
      new LanguageManagerFactory().getManager().loadUserLanguages(),
    );
  }
}
