import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { speechRecognition } from "@/platform/speechRecognition";

/** Whether the app may recognize speech. Asks the learner if they haven't decided yet. */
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
