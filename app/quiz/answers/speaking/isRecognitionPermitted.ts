import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { speechRecognition } from "@/platform/speechRecognition";

/** The system asks the learner where they haven't decided yet. A failure means no. */
export async function isRecognitionPermitted(): Promise<boolean> {
  try {
    return await speechRecognition.requestPermission();
  } catch (error) {
    LogFactory.getOuter().log(`Permission check failed: ${failureJson(error)}`, [
      LogTag.SPEECH_RECOGNITION,
    ]);
    return false;
  }
}
