import { DateManager } from "@/core/helpers/DateManager";
import { User } from "@/core/session/User";
import type { FluencyType } from "@/core/shared/FluencyType";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import { taskQueue } from "@/platform/taskQueue";
import type { QuizSettingsData } from "@/preferences/QuizSettings";
import type { SRSSettingsData } from "@/preferences/SRSSettingsManager";
import { FluencySaver } from "@/sync/fluency/FluencySaver";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";
import type { QuizEventType } from "../events/QuizEventType";
import { AnswerCounter } from "./AnswerCounter";
import { SRSCalculator } from "./SRSCalculator";

const NEVER_ASKED: FluencyType = {
  id: null,
  captionId: null,
  definitionId: null,
  l1_correct: 0,
  l1_incorrect: 0,
  l2_correct: 0,
  l2_incorrect: 0,
  due: null,
  ef: 0,
  interval: 1,
  iteration: 1,
  last_answer: 0,
  already_known: 0,
};
