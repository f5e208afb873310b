import { isSignInUnfinished } from "@/core/session/isSignInUnfinished";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { VocabFetcher } from "../vocabulary/VocabFetcher";
import { SRSFetcher } from "./SRSFetcher";

const { setData } = SystemFlashcardsStore.getState();

/** Updates the counts for the lists that every learner has, such as the vocabulary. */
export class SystemFlashcardsRefresher {
  private readonly vocabFetcher = new VocabFetcher();

  async refresh(): Promise<void> {
    // Not needed during a sign-in or a change of language, after which the counts are updated
    // anyway.
    if (CurrentLanguageStore.getState().isLoading || isSignInUnfinished()) return;
    await Promise.all([
      this.refreshVocabCount(),
      this.refreshAlreadyKnownCount(),
      this.refreshRfRCount(),
    ]);
  }

  async refreshVocabCount(): Promise<void> {
    setData({ vocabCount: await this.vocabFetcher.fetchDefinitionsCount(User.getCurrent().id) });
  }

  async refreshAlreadyKnownCount(): Promise<void> {
    const count = await this.vocabFetcher.fetchAlreadyKnownCount(User.getCurrent().id);
    setData({ alreadyKnownCount: count });
  }

  async refreshRfRCount(): Promise<void> {
    const fetcher = new SRSFetcher(SettingsFactory.quizSettings());
    const rfrCaptionsCount = await fetcher.countReadyForReviewCaptions();
    const rfrWordsCount = await fetcher.countReadyForReviewDefinitions(User.getCurrent().id);
    setData({ rfrCaptionsCount, rfrWordsCount });
  }
}
