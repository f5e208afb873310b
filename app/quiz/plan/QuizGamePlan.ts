import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityDataFetcher } from "@/database/entities/EntityDataFetcher";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { QuizEventType } from "../events/QuizEventType";
import type { QuizGameItemType } from "../events/QuizGameItemType";
import { QuizRoundCalculator } from "../rounds/QuizRoundCalculator";
import { QuizGameItemsCreator } from "./QuizGameItemsCreator";
import { QuizPlanAssembler } from "./QuizPlanAssembler";
import { QuizPlanFilter, type QuizSections } from "./QuizPlanFilter";
import { QuizPlanLimiter } from "./QuizPlanLimiter";

/** The questions with which a quiz of an item begins. Answers may change what follows. */
export class QuizGamePlan {
  private readonly data: EntityDataFetcher;
  private readonly items: QuizGameItemsCreator;
  private readonly limiter: QuizPlanLimiter;
  private readonly assembler: QuizPlanAssembler;

  constructor(
    private readonly entity: Entity,
    private readonly settings: QuizSettingsData,
  ) {
    const userId = User.getCurrent().id;
    const rounds = new QuizRoundCalculator(settings);
    this.data = new EntityDataFetcher(userId, entity);
    this.items = new QuizGameItemsCreator(new FluencyFetcher(userId), rounds);
    this.limiter = new QuizPlanLimiter(settings);
    this.assembler = new QuizPlanAssembler(settings);
  }

  /** Items that teach nothing by themselves, such as courses, have no questions. */
  async prepare(): Promise<QuizEventType[]> {
    switch (this.entity.type) {
      case EntityType.VIDEO:
      case EntityType.AUDIO:
        return this.planLearning(await this.loadWordsAndCaptions());
      case EntityType.FLASHCARD:
      case EntityType.VOCAB:
        return this.planLearning(await this.data.getFeaturedDefinitions());
      case EntityType.RFR:
        return this.planReview(await this.loadWordsAndCaptions());
      default:
        return [];
    }
  }

  private async loadWordsAndCaptions(): Promise<(DefinitionType | CaptionType)[]> {
    const words = await this.data.getFeaturedDefinitions();
    if (!this.settings.isCaptionQuestionsAllowed) return words;
    return [...words, ...(await this.data.getCaptions())];
  }

  private async planLearning(
    records: readonly (DefinitionType | CaptionType)[],
  ): Promise<QuizEventType[]> {
    const items = await this.items.createWithData(records);
    return this.assemble(new QuizPlanFilter().filterItemsForLearning(items));
  }

  /** What is due comes first, then what is new. The rest is asked when there is neither. */
  private assemble(sections: QuizSections): QuizEventType[] {
    const { limiter, assembler } = this;
    const unseen = limiter.limitNew(sections.new);
    const due = limiter.limitReadyForReview(sections.readyForReview, unseen.length === 0);
    const isNothingElse = unseen.length + due.length === 0;
    const plan = [
      ...assembler.assembleReadyForReview(due),
      ...assembler.assembleNew(unseen),
      ...assembler.assembleNotUnderstood(
        isNothingElse ? limiter.limitOneByOne(sections.notUnderstood) : [],
      ),
    ];
    if (plan.length) return plan;
    return assembler.assembleUnderstood(limiter.limitOneByOne(sections.understood));
  }

  /** The records are due already. Any of them may come, not only the longest overdue. */
  private async planReview(
    records: readonly (DefinitionType | CaptionType)[],
  ): Promise<QuizEventType[]> {
    const items: QuizGameItemType[] = await this.items.createWithData(records);
    const shuffled = ArrayHelper.shuffleArray(items);
    return this.assembler.assembleReadyForReview(this.limiter.limitReadyForReview(shuffled, true));
  }
}
