import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { DeleteManager } from "@/catalogue/myContent/DeleteManager";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { EntityLoader } from "@/player/captions/EntityLoader";
import { SpeechPreloader } from "@/player/speech/SpeechPreloader";
import { ChannelVideoManagerFactory } from "../channel/ChannelVideoManagerFactory";

export enum TAB {
  VOCAB = "TAB_VOCAB",
  ADDED_VOCAB = "TAB_ADDED_VOCAB",
  DIALOGUE = "TAB_DIALOGUE",
}

interface WordList {
  tab: TAB.VOCAB | TAB.ADDED_VOCAB;
  rows: DefinitionType[];
}

interface SentenceList {
  tab: TAB.DIALOGUE;
  rows: CaptionType[];
}

/** What a tab shows. The sentences of an item may fail to arrive: then it shows what is there. */
export type InBetweenList = (WordList | SentenceList) & { failure?: string };

/** The first one is in front. */
export function tabsOf(entity: Entity): TAB[] {
  const informer = EntityInformer.create(entity);
  return [
    ...(informer.isChannelContent() ? [] : [TAB.VOCAB]),
    ...(informer.isAllowedAddedVocabTab() ? [TAB.ADDED_VOCAB] : []),
    ...(informer.isHasDialogue() ? [TAB.DIALOGUE] : []),
  ];
}

/** What a video or an audio teaches is for all learners; the words added from it are the learner's. */
export function isTabEditable(entity: Entity, tab: TAB): boolean {
  const informer = EntityInformer.create(entity);
  const own = informer.isAllowedAddedVocabTab() ? TAB.ADDED_VOCAB : TAB.VOCAB;
  return informer.isEditable() && tab === own;
}

/** The learner's own lists grow for years: they are read as far as the learner goes through them. */
const FIRST_WORDS = 100;

/** The words and the sentences of an item. Each list is read once, but that of the added words. */
export class InBetweenController {
  private mostWords = FIRST_WORDS;
  private readonly lists = new Map<TAB, WordList | SentenceList>();
  private readonly fetcher: EntityDataFetcher;
  private readonly addedWords;
  private captionsDownload: Promise<unknown> | undefined;

  constructor(
    private readonly entity: Entity,
    /** The server had to send the item itself anew. */
    private readonly onContentReloaded: () => void,
    userId = User.getCurrent().id,
  ) {
    this.fetcher = new EntityDataFetcher(userId, entity);
    this.addedWords = new ChannelVideoManagerFactory(userId).getVocabManager(entity, false);
  }

  async load(tab: TAB): Promise<InBetweenList> {
    const failure = await this.bringCaptions();
    const list = this.lists.get(tab) ?? (await this.read(tab));
    if (failure !== undefined) return { ...list, failure };
    // A word's own page takes it out of the added ones, too.
    if (tab !== TAB.ADDED_VOCAB) this.lists.set(tab, list);
    return list;
  }

  /** The page of a word may take it out of the learner's list. */
  forgetWords(): void {
    this.lists.delete(TAB.VOCAB);
  }

  /** Whether the list goes on after these rows: then it is longer when it is loaded again. */
  showMore({ tab, rows }: InBetweenList): boolean {
    if (tab !== TAB.VOCAB || rows.length !== this.mostWords) return false;
    this.mostWords *= 2;
    this.forgetWords();
    return true;
  }

  preloadSpeech(): Promise<void> {
    return new SpeechPreloader().preloadEntity(this.entity);
  }

  async deleteDefinitionFromEntity(definitionId: number): Promise<void> {
    const { entity, addedWords } = this;
    if (addedWords) {
      await addedWords.removeDefinitionFromContent(definitionId, entity.getId());
      inBackground(new SystemFlashcardsRefresher().refresh());
      return;
    }
    await new DeleteManager().deleteDefinitionFromEntity(entity, definitionId);
    this.forgetWords();
  }

  private async read(tab: TAB): Promise<WordList | SentenceList> {
    if (tab === TAB.DIALOGUE) return { tab, rows: await this.fetcher.getCaptions() };
    if (tab === TAB.ADDED_VOCAB)
      return { tab, rows: (await this.addedWords?.loadFeaturedDefinitions()) ?? [] };
    return { tab, rows: await this.fetcher.getFeaturedDefinitions(this.mostWords) };
  }

  /** Tabs that are opened meanwhile wait for the same download. The result says why it failed. */
  private async bringCaptions(): Promise<string | undefined> {
    try {
      this.captionsDownload ??= this.downloadCaptions().finally(() => {
        this.captionsDownload = undefined;
      });
      await this.captionsDownload;
    } catch (error) {
      return new ErrorManager(error).log([LogTag.EXPLORE]).getMessage(true);
    }
  }

  private async downloadCaptions(): Promise<unknown> {
    const { type, content } = this.entity;
    const loader = new EntityLoader().setOnContentReloadedListener(this.onContentReloaded);
    if (type === EntityType.RFR) return loader.loadRFRCaptions();
    if (content && !content.downloaded) return loader.loadContentCaptions(content);
  }
}
