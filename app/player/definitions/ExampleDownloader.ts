import type { ServerExample } from "@/sync/dictionary/ExamplesSaver";
import { ApiAccessDefinition } from "./ApiAccessDefinition";

export class ExampleDownloader {
  async downloadDefinitionsExamples(
    ids: readonly number[],
  ): Promise<Record<number, ServerExample[]>> {
    const response = await ApiAccessDefinition.getDefinitionsData(ids);
    const examples: Record<number, ServerExample[]> = {};
    for (const definition of response?.definitions ?? []) {
      for (const [id, list] of Object.entries(definition.examples ?? {})) {
        examples[Number(id)] = [...(examples[Number(id)] ?? []), ...list];
      }
    }
    return examples;
  }

  async downloadExamples(id: number): Promise<ServerExample[]> {
    return (await this.downloadDefinitionsExamples([id]))[id] ?? [];
  }
}
