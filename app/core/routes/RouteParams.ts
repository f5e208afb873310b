import type { MyContentSection } from "@/catalogue/myContent/MyContentController";
import type { SearchSectionType } from "@/catalogue/search/SearchSectionType";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentTag } from "@/database/entities/tags";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { QuizStatisticResultsType } from "@/quiz/finish/QuizStatistic";
import type { FilterSettingType } from "../shared/contentFilters";
import type { ExploreSectionDataType } from "../shared/ExploreSectionDataType";
import type { PAGES } from "./PAGES";

type TextsIn<Table> = Table extends string
  ? Table
  : { [Key in keyof Table]: TextsIn<Table[Key]> }[keyof Table];

/** The name of any page or stack. */
export type RouteName = TextsIn<typeof PAGES>;

/** Position and size of the pressed item on the screen. The next page opens from there. */
export interface ScreenFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** How a player or a quiz was started. Passed on to the pages that follow it. */
export interface StartOptions {
  /** Plays the lesson about the item instead of the item itself. */
  isUseLesson?: boolean;
  /** The course from which the item was opened. */
  parentCourseId?: number;
  parentPlaylistId?: number;
  navigationOptions?: { isReplaceCurrentPage?: boolean; useSpecificOpenPageName?: RouteName };
}

interface ContentParams {
  tag: ContentTag;
  layout?: ScreenFrame;
  options?: StartOptions;
}

/** Plays an item by its tag, or single captions from a list. */
export interface PlayerParams {
  entityTag?: string;
  options?: StartOptions;
  /** Skips the daily-goal page at the end. */
  isOneTime?: boolean;
  captions?: readonly CaptionType[];
  initialCaption?: CaptionType;
  definitionId?: number;
}

export interface QuizParams {
  entityTag: string | null;
  /** Questions to use instead of a new plan for the item. */
  events?: readonly QuizEventType[];
  options?: StartOptions;
}

interface QuizFinishParams {
  /** The questions with their answers. */
  plan: readonly QuizEventType[];
  entityTag: string | null;
  options?: StartOptions;
}

export interface DailyGoalParams {
  entityTag: string | null;
  isFromQuiz?: boolean;
  options?: StartOptions;
  quizResults?: QuizStatisticResultsType;
  /** The learner's progress with the item after the quiz, in percent. */
  quizProgress?: number;
}

/** The tapped word, for the page that shows its meaning. */
export interface LookupData {
  definitionId: number;
  word?: string;
  parentDefinitionId?: number;
  /** Where the word was tapped. If undefined, the word isn't added to the vocabulary. */
  contentId?: number;
}

/** Parameters of each page. Pages that aren't listed have none. */
export interface RouteParams {
  [PAGES.AUTH.CHANGE_PASSWORD]: { code: string };
  [PAGES.CONTENT.STACK]: ContentParams;
  [PAGES.CONTENT.INDEX]: ContentParams;
  [PAGES.CONTENT.RATE]: { tag: string };
  [PAGES.CONTENT.ADD_TO_PLAYLIST]: { tag: string };
  [PAGES.DEVTOOLS.QUIZ]: { tag: string };
  [PAGES.EXPLORE.LIST]: {
    type: ExploreSectionDataType;
    title?: string;
    /** The topic or format whose items are listed. */
    object?: { id: number; name: string };
  };
  [PAGES.IN_BETWEEN.STACK]: { tag: string };
  [PAGES.IN_BETWEEN.INDEX]: { tag: string };
  [PAGES.IN_BETWEEN.INDEX_NO_ANIM]: { tag: string };
  [PAGES.MODAL.CONTENT_FILTER]: { filters: readonly FilterSettingType[] };
  [PAGES.MODAL.LANGUAGES]: { layout?: ScreenFrame };
  [PAGES.MODAL.PLAYER]: PlayerParams;
  [PAGES.MY_CONTENT.LIST]: { type: MyContentSection; title: string };
  [PAGES.MY_CONTENT.PLAYLIST_ENTITY]: { tag: string };
  [PAGES.PLAYER.STACK]: PlayerParams;
  [PAGES.PLAYER.STACK_NOT_ANIMATED]: PlayerParams;
  [PAGES.PLAYER.INDEX]: PlayerParams;
  [PAGES.PLAYER.DAILY_GOAL]: DailyGoalParams;
  [PAGES.PLAYER.SUBTITLES]: { showAutoPause: boolean };
  [PAGES.QUIZ.STACK]: QuizParams;
  [PAGES.QUIZ.INDEX]: QuizParams;
  [PAGES.QUIZ.FINISH]: QuizFinishParams;
  [PAGES.QUIZ.DAILY_GOAL]: DailyGoalParams;
  [PAGES.QUIZ.MAP]: { events: readonly QuizEventType[] };
  [PAGES.QUIZ.PLAYER]: PlayerParams;
  [PAGES.SEARCH.DEFINITIONS]: { term: string };
  [PAGES.SEARCH.CONTENT_TITLE]: { term: string; type: SearchSectionType };
  [PAGES.SEARCH.CONTENT_GRAMMAR]: { term: string; type: SearchSectionType };
  [PAGES.SETTINGS.ACCOUNT_CHANGE]: { type: "name" | "email" };
  [PAGES.WORD_LOOKUP.STACK]: LookupData;
  [PAGES.WORD_LOOKUP.INDEX]: LookupData;
  [PAGES.WORD_LOOKUP.ADD_TO_FLASHCARD]: { definitionId: number };
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;

/** The arguments of `AppNavigator.go` after the page's name. */
export type ParamsFor<Name extends RouteName> = Name extends keyof RouteParams
  ? [params: RouteParams[Name]]
  : [];
