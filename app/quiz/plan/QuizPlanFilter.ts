/*
 * Sorts a quiz's items into sections by the learner's progress, after dropping already known words
 * and those that can't be played. `QuizGamePlan` then limits each section and turns it into
 * questions. An item ends up in one section at most, and a section without items is an empty list.
 */
import { DateManager } from "@/core/helpers/DateManager";
import { groupBy } from "@/core/helpers/groupBy";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import { QuizPlayableObjectChecker } from "./QuizPlayableObjectChecker";

/** The words and sentences that a quiz can ask for, by how well the learner knows them. */
export interface QuizSections {
  new: readonly QuizGameItemType[];
  /** The most overdue ones come first. */
  readyForReview: readonly QuizGameItemType[];
  notUnderstood: readonly QuizGameItemType[];
  understood: readonly QuizGameItemType[];
}

const isAsked = ({ isAlreadyKnown, item }: QuizGameItemType) =>
  !isAlreadyKnown && new QuizPlayableObjectChecker(item).isPlayable();

const sectionAt =
  (now: number) =>
  ({ isNew, due, isUnderstood }: QuizGameItemType): keyof QuizSections => {
    // The order of these checks matters: a new item stays new even if it has a due date that has
    // passed.
    if (isNew) return "new";
    // An item without a due date is never due, and one that is due exactly now is.
    if (due && due <= now) return "readyForReview";
    return isUnderstood ? "understood" : "notUnderstood";
  };

export class QuizPlanFilter {
  filterItemsForLearning(items: readonly QuizGameItemType[]): QuizSections {
    // The time is read once, so all items are compared with the same moment.
    const sectionOf = sectionAt(new DateManager().currentTimestamp());
    const sections = groupBy(items.filter(isAsked), sectionOf);
    const itemsOf = (section: keyof QuizSections) => sections.get(section) ?? [];
    return {
      new: itemsOf("new"),
      readyForReview: itemsOf("readyForReview").sort(
        (one, other) => Number(one.due) - Number(other.due),
      ),
      notUnderstood: itemsOf("notUnderstood"),
      understood: itemsOf("understood"),
    };
  }
}
