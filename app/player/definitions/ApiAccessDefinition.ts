import { read } from "@/api/responseReaders";
import { LOADER_TIMEOUT } from "@/platform/http/IdleTimeout";
import { readExamples } from "@/sync/dictionary/ExamplesSaver";
import { accessRequest, parseResponse } from "@/sync/requests/accessRequest";

const readDefinitions = read.record(
  {},
  { definitions: read.list(read.record({}, { examples: readExamples })) },
);

const readPreviewCaptions = read.record(
  {},
  {
    success: read.flag,
    /** Caption IDs by definition ID. */
    data: read.table(read.list(read.number)),
  },
);

export class ApiAccessDefinition {
  static getDefinitionsData(ids: readonly number[]) {
    const request = accessRequest("get-definitions-data", {
      ids,
      data: true,
      pinyin: true,
      example: true,
      poster: false,
      "size-type": false,
    });
    return parseResponse(request.setLongestSilence(LOADER_TIMEOUT).run(), readDefinitions);
  }

  static getDefinitionPreviewCaptions(
    definitions: readonly { id: number; content_id: number | null }[],
    limit: number,
  ) {
    const request = accessRequest("get-definitions-preview-captions", { definitions, limit });
    return parseResponse(request.setLongestSilence(LOADER_TIMEOUT).run(), readPreviewCaptions);
  }
}
