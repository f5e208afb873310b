import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { ConnectionStore } from "@/core/stores/ConnectionStore";

/**
 * Returns the message for a playback error. While the device is offline, asks the learner to check
 * the connection: only downloaded audio can be played without one.
 */
export const playbackMessage = (message: string): string =>
  ConnectionStore.getState().connected ? message : DefaultMessages.checkInternetConnection();
