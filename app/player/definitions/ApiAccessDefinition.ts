import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import type { ExamplesByDefinition } from "@/sync/dictionary/ExamplesSaver";
import { accessRequest } from "@/sync/requests/accessRequest";

interface DefinitionsAnswer {
  definitions?: { examples?: ExamplesByDefinition }[];
}

interface PreviewCaptionsAnswer {
  success?: boolean;
  /** Their ids by the definition's. */
  data: Record<string, readonly number[]>;
}

export class ApiAccessDefinition {
  static getDefinitionsData(ids: readonly number[]) {
    return accessRequest<DefinitionsAnswer>("get-definitions-data", {
      ids,
      data: true,
      pinyin: true,
      example: true,
      poster: false,
      "size-type": false,
    })
      .setLongestSilence(LEARNERS_PATIENCE)
      .run();
  }

  static getDefinitionPreviewCaptions(
    definitions: readonly { id: number; content_id: number | null }[],
    limit: number,
  ) {
    const body = { definitions, limit };
    return accessRequest<PreviewCaptionsAnswer>("get-definitions-preview-captions", body)
      .setLongestSilence(LEARNERS_PATIENCE)
      .run();
  }
}
