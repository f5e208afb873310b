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

/** The questions with which a quiz begins. Answers may change what follows. */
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

  /** Items that teach nothing by themselves, such as courses, have no questions. */
  async prepare(type: EntityType, material: QuizMaterial): Promise<QuizEventType[]> {
    if (![VIDEO, AUDIO, FLASHCARD, VOCAB, RFR].includes(type)) return [];
    const items = await this.items.createWithData(material);
    return type === RFR ? this.planReview(items) : this.planLearning(items);
  }

  /** What is due comes first, then what is new. The rest is asked when there is neither. */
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

  /** All of them are due: any may come, not only the longest overdue. */
  private planReview(items: readonly QuizGameItemType[]): QuizEventType[] {
    const shuffled = ArrayHelper.shuffleArray(items);
    return this.assembler.assembleReadyForReview(this.limiter.limitReadyForReview(shuffled, true));
  }
}
