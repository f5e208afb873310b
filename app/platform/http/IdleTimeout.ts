import { startTimeout } from "../timers/startTimeout";

const LONGEST_SILENCE = 60_000;
/** In milliseconds. The timeout for requests that the learner is waiting for and can repeat. */
export const LOADER_TIMEOUT = 15_000;

/** Thrown if a request was aborted because no more data arrived. */
export class ServerTimeoutError extends Error {
  constructor() {
    super("The server fell silent.");
  }
}

/**
 * Calls `endCall` if `restart` isn't called for some time. Used to abort requests for which no more
 * data arrives, because on some networks they neither finish nor fail.
 */
export class IdleTimeout {
  hasEnded = false;
  stop = () => {};

  constructor(
    private readonly endCall: () => void,
    private readonly longestSilence = LONGEST_SILENCE,
  ) {
    this.restart();
  }

  restart(): void {
    this.stop();
    this.stop = startTimeout(this.longestSilence, () => {
      this.hasEnded = true;
      this.endCall();
    });
  }
}
