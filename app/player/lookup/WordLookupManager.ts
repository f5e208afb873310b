import { StringHelper } from "@/core/helpers/StringHelper";
import type { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";

export enum WordLookupShowState {
  NONE = "WordLookupShowStateNONE",
  LOADING = "WordLookupShowStateLOADING",
  SHOW = "WordLookupShowStateSHOW",
}

/** What the tooltip shows. */
export interface WordLookupState {
  showState: WordLookupShowState;
  definitions: readonly DefinitionType[];
}

export interface WordTapOptions {
  /** A word of a sentence; or, in lists of the dictionary, a definition. */
  word?: WordType;
  definition?: DefinitionType;
  /** Opens the definition's page at once. */
  lookupOnly?: boolean;
  /** Called when the word needn't look selected any longer. */
  onUnpress?: () => void;
  /** Top edge of the word on the screen. */
  pressYCoors?: number;
  /** The video or audio that the word was tapped in: its page adds the word to the vocabulary. */
  parentContentId?: number;
  parentDefinitionId?: number;
}

type StateListener = (state: WordLookupState) => void;

const HIDDEN: WordLookupState = { showState: WordLookupShowState.NONE, definitions: [] };

/**
 * Decides what a tap on a word does. Each page with words has its own manager, and one
 * `LookupMultipleDefinitionTooltip` that follows it.
 */
export class WordLookupManager {
  private state = HIDDEN;
  private listeners: readonly StateListener[] = [];
  private latestOptions: WordTapOptions | undefined;
  private unselectWord: (() => void) | undefined;

  constructor(private readonly navigator?: AppNavigator) {}

  static getDefinitionIdFromOptions({ definition, word }: WordTapOptions): number | undefined {
    return (definition ? definition.id : word?.definitionId) || undefined;
  }

  /** True when the tooltip shows what the word may mean: then the word should look selected. */
  async onWordPressed(options: WordTapOptions): Promise<boolean> {
    this.latestOptions = options;
    this.unselectWord?.();
    if (!options.lookupOnly) {
      this.unselectWord = options.onUnpress;
      if (this.isTooltipNeeded(options)) return this.showTooltip(options);
    }
    this.openLookup(options);
    return false;
  }

  getLatestWordTapOptions(): WordTapOptions | undefined {
    return this.latestOptions;
  }

  getCurrentState(): WordLookupState {
    return this.state;
  }

  hideTooltip(): void {
    this.setState(HIDDEN);
  }

  setStateListeners(listeners: readonly StateListener[]): this {
    this.listeners = listeners;
    return this;
  }

  removeStateListeners(): this {
    this.listeners = [];
    this.unselectWord = undefined;
    return this;
  }

  private isTooltipNeeded(options: WordTapOptions): boolean {
    return (
      LanguageFactory.getHelper().isAcceptableMultipleDefinition() &&
      !WordLookupManager.getDefinitionIdFromOptions(options)
    );
  }

  private async showTooltip(options: WordTapOptions): Promise<boolean> {
    // The dictionary knows Chinese words by their traditional form, whichever one is shown.
    const text = options.word?.traditional ?? "";
    if (StringHelper.isPunctuation(text)) return false;
    const definitions = await new DefinitionsFetcher().fetchDefinitionsByWord(text);
    // The learner may have tapped another word meanwhile.
    if (definitions.length === 0 || this.latestOptions !== options) return false;
    this.setState({ showState: WordLookupShowState.SHOW, definitions });
    return true;
  }

  private openLookup(options: WordTapOptions): void {
    const definitionId = WordLookupManager.getDefinitionIdFromOptions(options);
    if (!definitionId || options.word?.ignored) return;
    this.navigator?.go(PAGES.WORD_LOOKUP.STACK, {
      definitionId,
      parentDefinitionId: options.parentDefinitionId,
      contentId: options.parentContentId,
    });
  }

  private setState(state: WordLookupState): void {
    this.state = state;
    for (const listener of this.listeners) listener(state);
    if (state.showState === WordLookupShowState.NONE) this.unselectWord?.();
  }
}
