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

/**
 * The rows of a tab. `failure` is the error message if captions couldn't be downloaded: then the
 * tab only has the rows that are on the device.
 */
export type InBetweenList = (WordList | SentenceList) & { failure?: string };

/** Returns the tabs of an item. The first one is selected when the page opens. */
export function tabsOf(entity: Entity): TAB[] {
  const informer = EntityInformer.create(entity);
  return [
    ...(informer.isChannelContent() ? [] : [TAB.VOCAB]),
    ...(informer.isAllowedAddedVocabTab() ? [TAB.ADDED_VOCAB] : []),
    ...(informer.isHasDialogue() ? [TAB.DIALOGUE] : []),
  ];
}

/** In videos and audio, learners can only remove the words that they have added themselves. */
export function isTabEditable(entity: Entity, tab: TAB): boolean {
  const informer = EntityInformer.create(entity);
  const own = informer.isAllowedAddedVocabTab() ? TAB.ADDED_VOCAB : TAB.VOCAB;
  return informer.isEditable() && tab === own;
}

/** Number of words to load first. More are loaded as the learner scrolls. */
const FIRST_WORDS = 100;

/** Loads the words and captions of an item. Lists are cached, except the list of added words. */
export class InBetweenController {
  private mostWords = FIRST_WORDS;
  private readonly lists = new Map<TAB, WordList | SentenceList>();
  private readonly fetcher: EntityDataFetcher;
  private readonly addedWords;
  private captionsDownload: Promise<unknown> | undefined;

  constructor(
    private readonly entity: Entity,
    /** Called if the item itself had to be downloaded again. */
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
    // Added words can also be removed on the page of a word, so their list isn't cached.
    if (tab !== TAB.ADDED_VOCAB) this.lists.set(tab, list);
    return list;
  }

  /** Call it before opening the page of a word, where the learner may remove the word. */
  forgetWords(): void {
    this.lists.delete(TAB.VOCAB);
  }

  /** Returns true if there may be more rows. Then the next `load` returns a longer list. */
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

  /** Downloads missing captions once for all tabs. Returns the error message if that fails. */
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
