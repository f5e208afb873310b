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
  /** The tapped word of a sentence. If a definition was tapped, `definition` is set instead. */
  word?: WordType;
  definition?: DefinitionType;
  /** Opens the page of the definition directly, without the tooltip. */
  lookupOnly?: boolean;
  /** Called when the word should no longer look selected. */
  onUnpress?: () => void;
  /** The top edge of the word on the screen. */
  pressYCoors?: number;
  /** The item in which the word was tapped. Needed to add the word to the vocabulary. */
  parentContentId?: number;
  parentDefinitionId?: number;
}

type StateListener = (state: WordLookupState) => void;

const HIDDEN: WordLookupState = { showState: WordLookupShowState.NONE, definitions: [] };

/**
 * Decides what happens when a word is tapped. A `LookupMultipleDefinitionTooltip` shows the
 * manager's state, unless all taps are `lookupOnly`.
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

  /** Returns true if the tooltip is shown. Then the word should look selected. */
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
    // Chinese words are looked up in traditional characters, even if simplified ones are shown.
    const text = options.word?.traditional ?? "";
    if (StringHelper.isPunctuation(text)) return false;
    const definitions = await new DefinitionsFetcher().fetchDefinitionsByWord(text);
    // The learner may have tapped another word in the meantime.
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
