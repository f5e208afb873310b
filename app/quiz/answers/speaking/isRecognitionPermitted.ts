import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { speechRecognition } from "@/platform/speechRecognition";

/** Asks the learner for permission if they haven't decided yet. Returns false if that fails. */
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
