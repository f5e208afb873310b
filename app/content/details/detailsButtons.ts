import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { EntityType } from "@/core/shared/EntityType";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { _ } from "@/i18n/_";
import type { ContentStatusType } from "@/sync/watching/ContentStatusFetcher";
import { ContentStatusManager } from "../watching/ContentStatusManager";

/** In the order in which the buttons are shown. */
export enum DetailsButtonType {
  PLAY = "DetailsButtonTypePLAY",
  LESSON = "DetailsButtonTypeLESSON",
  QUIZ = "DetailsButtonTypeQUIZ",
  DIALOGUE = "DetailsButtonTypeDIALOGUE",
}

export enum DetailsButtonState {
  HIDDEN = "DetailsButtonStateHIDDEN",
  NONE = "DetailsButtonStateNONE",
  CURRENT = "DetailsButtonStateCURRENT",
  COMPLETED = "DetailsButtonStateCOMPLETED",
  CURRENT_COMPLETED = "DetailsButtonStateCURRENT_COMPLETED",
  REVIEW = "DetailsButtonStateREVIEW",
  CURRENT_REVIEW = "DetailsButtonStateCURRENT_REVIEW",
  LOADING = "DetailsButtonStateLOADING",
}

const { PLAY, LESSON, QUIZ, DIALOGUE } = DetailsButtonType;
const { NONE, CURRENT, COMPLETED, CURRENT_COMPLETED, REVIEW, CURRENT_REVIEW } = DetailsButtonState;
const { LEARNING, NEED_REVIEW, LEARNED } = EntityProgressStatus;

export interface WatchFlags {
  isWatched: boolean;
  /** Also true if the item has no lesson. */
  isLessonWatched: boolean;
  watchCount: number;
}

/** Everything that the buttons on the page of an item depend on. */
export interface DetailsSituation {
  entity: Entity;
  watched: WatchFlags;
  progress: EntityProgressStatus;
  isConnected: boolean;
  isDownloaded: boolean;
}

export interface DetailsButton {
  type: DetailsButtonType;
  title: string;
  state: DetailsButtonState;
  /** The button only looks disabled: pressing it shows the reason. */
  isDisabled: boolean;
}

/** Loads an item and what the learner has watched of it. */
export async function loadDetails(tag: string) {
  const [, id = 0] = EntityInformer.typeIdByTag(tag);
  const [entity, status] = await Promise.all([
    EntityCreator.getByTag(tag),
    new ContentStatusManager(id).getCurrentStatus(),
  ]);
  return { entity, watched: entity && watchFlagsOf(entity, status) };
}

function watchFlagsOf(entity: Entity, contentStatus?: ContentStatusType): WatchFlags {
  const informer = EntityInformer.create(entity);
  // For a flashcard set, `contentStatus` belongs to a video or audio item with the same ID.
  const status = informer.isCanBePlayed() ? contentStatus : undefined;
  return {
    isWatched: Boolean(status?.is_watched),
    isLessonWatched: !informer.isHasLesson() || Boolean(status?.is_lesson_watched),
    watchCount: status?.watch_count ?? 0,
  };
}

type StateRule = (watched: WatchFlags, entity: Entity) => DetailsButtonState;

/**
 * The state of each button, by the learner's progress. "Current" marks the next step: first the
 * video or audio, then its lesson, then the quiz.
 */
const STATES: Record<DetailsButtonType, Record<EntityProgressStatus, StateRule>> = {
  [PLAY]: {
    [LEARNING]: ({ isWatched }) => (isWatched ? COMPLETED : CURRENT),
    [NEED_REVIEW]: ({ isWatched }) => (isWatched ? REVIEW : NONE),
    [LEARNED]: ({ isWatched, isLessonWatched, watchCount }) => {
      if (!isWatched) return CURRENT;
      return watchCount >= 2 || !isLessonWatched ? COMPLETED : CURRENT_COMPLETED;
    },
  },
  [LESSON]: {
    [LEARNING]: lessonState(COMPLETED),
    [NEED_REVIEW]: lessonState(REVIEW),
    [LEARNED]: lessonState(COMPLETED),
  },
  [QUIZ]: {
    [LEARNING]: ({ isWatched, isLessonWatched }, entity) =>
      (isWatched && isLessonWatched) || !EntityInformer.create(entity).isCanBePlayed()
        ? CURRENT
        : NONE,
    [NEED_REVIEW]: () => CURRENT_REVIEW,
    [LEARNED]: () => COMPLETED,
  },
  [DIALOGUE]: { [LEARNING]: () => NONE, [NEED_REVIEW]: () => NONE, [LEARNED]: () => NONE },
};

function lessonState(whenWatched: DetailsButtonState): StateRule {
  return ({ isWatched, isLessonWatched }) => {
    if (isLessonWatched) return whenWatched;
    return isWatched ? CURRENT : NONE;
  };
}

const TITLES: Record<DetailsButtonType, (entity: Entity) => string> = {
  [PLAY]: ({ type }) => (type === EntityType.AUDIO ? _("Audio") : _("Video")),
  [LESSON]: () => _("Lesson"),
  [QUIZ]: () => _("Quiz"),
  [DIALOGUE]: () => _("Vocab"),
};

const IS_SHOWN: Record<DetailsButtonType, (informer: EntityInformer) => boolean> = {
  [PLAY]: (informer) => informer.isCanBePlayed(),
  [LESSON]: (informer) => informer.isHasLesson(),
  [QUIZ]: (informer) => informer.isCanQuiz(),
  [DIALOGUE]: () => true,
};

export function getDetailsButtons(situation: DetailsSituation): DetailsButton[] {
  const { entity, watched, progress } = situation;
  const informer = EntityInformer.create(entity);
  return Object.values(DetailsButtonType)
    .filter((type) => IS_SHOWN[type](informer))
    .map((type) => ({
      type,
      title: TITLES[type](entity),
      state: STATES[type][progress](watched, entity),
      // A lesson never looks disabled, although it needs the network.
      isDisabled: type !== LESSON && getRefusal(type, situation) !== undefined,
    }));
}

/** Returns the reason, as a message for the learner, if the button can't be used right now. */
export function getRefusal(
  type: DetailsButtonType,
  { entity, isConnected, isDownloaded }: DetailsSituation,
): string | undefined {
  const isVideo = type === LESSON || (type === PLAY && entity.type === EntityType.VIDEO);
  if (!isConnected && isVideo) {
    return _("Please check your internet connection. Qolvera videos require access to YouTube.");
  }
  if (!isConnected && type !== DIALOGUE && !isDownloaded) {
    return _("Please check your internet connection.");
  }
  if (type === QUIZ && !EntityInformer.create(entity).isHasItems()) {
    return _("There are no words in this flashcard set.");
  }
}
