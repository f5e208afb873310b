import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import { accessRequest } from "@/sync/requests/accessRequest";

export class ApiAccessDefinition {
  static getDefinitionsData<Answer>(ids: readonly number[]) {
    return accessRequest<Answer>("get-definitions-data", {
      ids,
      data: true,
      pinyin: true,
      example: true,
      poster: false,
      "size-type": false,
    })
      .setLongestSilence(LEARNERS_PATIENCE)
      .post();
  }

  static getDefinitionPreviewCaptions<Answer>(
    definitions: readonly { id: number; content_id: number | null }[],
    limit: number,
  ) {
    const body = { definitions, limit };
    return accessRequest<Answer>("get-definitions-preview-captions", body)
      .setLongestSilence(LEARNERS_PATIENCE)
      .post();
  }
}
