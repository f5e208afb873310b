import { User } from "@/core/session/User";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";
import {
  ChannelContentFetcher,
  ChannelContentProgressManager,
} from "./ChannelContentProgressManager";

/**
 * Creates managers for the words that learners add while watching or listening. Channel content has
 * no other words. Other videos and audio also teach words chosen by editors.
 */
export class ChannelVideoManagerFactory {
  constructor(private readonly userId = User.getCurrent().id) {}

  getProgressManager(): ChannelContentProgressManager {
    return new ChannelContentProgressManager(new ChannelContentFetcher(this.userId));
  }

  /**
   * Returns undefined if the item isn't channel content. If `isChannelOnly` is false, all videos
   * and audio are accepted.
   */
  getVocabManager(entity?: Entity, isChannelOnly = true): ChannelVideoVocabManager | undefined {
    const informer = EntityInformer.create(entity);
    const canHave = isChannelOnly ? informer.isChannelContent() : informer.isAllowedAddedVocabTab();
    return entity && canHave ? new ChannelVideoVocabManager(entity, this.userId) : undefined;
  }
}

/** Loads and removes the words that the learner has added from one item. */
export class ChannelVideoVocabManager {
  constructor(
    private readonly entity: Entity,
    private readonly userId: number,
    private readonly vocabLoader = new VocabFetcher(),
    private readonly vocabSaver = new VocabSaver(),
  ) {}

  async isAnyFeaturedDefinitionExists(): Promise<boolean> {
    return (await this.loadFeaturedDefinitions()).length > 0;
  }

  loadFeaturedDefinitions(): Promise<DefinitionType[]> {
    return this.vocabLoader.loadVocab(this.userId, this.entity.getId());
  }

  async removeDefinitionFromContent(definitionId: number, contentId?: number): Promise<void> {
    await this.vocabSaver.hideDefinitionFromVocab(definitionId, this.userId, contentId);
  }
}
