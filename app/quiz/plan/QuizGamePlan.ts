import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { QuizGameItemsCreator } from "./QuizGameItemsCreator";
import type { QuizMaterial } from "./QuizMaterial";
import { QuizPlanAssembler } from "./QuizPlanAssembler";
import { QuizPlanFilter } from "./QuizPlanFilter";
import { QuizPlanLimiter } from "./QuizPlanLimiter";

const { VIDEO, AUDIO, FLASHCARD, VOCAB, RFR } = EntityType;

/** Creates the initial questions of a quiz. The learner's answers can change the plan later. */
export class QuizGamePlan {
  private readonly items: QuizGameItemsCreator;
  private readonly limiter: QuizPlanLimiter;
  private readonly assembler: QuizPlanAssembler;

  constructor(settings: QuizSettingsData) {
    const fluencyFetcher = new FluencyFetcher(User.getCurrent().id);
    this.items = new QuizGameItemsCreator(fluencyFetcher, new QuizRoundCalculator(settings));
    this.limiter = new QuizPlanLimiter(settings);
    this.assembler = new QuizPlanAssembler(settings);
  }

  /**
   * Returns the questions. There are none for items without words of their own, such as courses.
   */
  async prepare(type: EntityType, material: QuizMaterial): Promise<QuizEventType[]> {
    if (![VIDEO, AUDIO, FLASHCARD, VOCAB, RFR].includes(type)) return [];
    const items = await this.items.createWithData(material);
    return type === RFR ? this.planReview(items) : this.planLearning(items);
  }

  /**
   * Asks for due words and sentences, then for new ones. If there are neither, asks for those that
   * aren't understood yet, or else for understood ones.
   */
  private planLearning(items: readonly QuizGameItemType[]): QuizEventType[] {
    const { limiter, assembler } = this;
    const sections = new QuizPlanFilter().filterItemsForLearning(items);
    const unseen = limiter.limitNew(sections.new);
    const due = limiter.limitReadyForReview(sections.readyForReview, unseen.length === 0);
    const isNothingElse = unseen.length + due.length === 0;
    const rest = isNothingElse ? limiter.limitOneByOne(sections.notUnderstood) : [];
    const plan = [
      ...assembler.assembleReadyForReview(due),
      ...assembler.assembleNew(unseen),
      ...assembler.assembleNotUnderstood(rest),
    ];
    if (plan.length) return plan;
    return assembler.assembleUnderstood(limiter.limitOneByOne(sections.understood));
  }

  /** Picks due words and sentences at random, not only the most overdue ones. */
  private planReview(items: readonly QuizGameItemType[]): QuizEventType[] {
    const shuffled = ArrayHelper.shuffleArray(items);
    return this.assembler.assembleReadyForReview(this.limiter.limitReadyForReview(shuffled, true));
  }
}
