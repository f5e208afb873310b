import { giveUpAfter } from "../timers/giveUpAfter";

const LONGEST_SILENCE = 60_000;
/** While a learner looks at a loader, and can ask again. */
export const LEARNERS_PATIENCE = 15_000;

/** In place of the failure that ending the call brought about. */
export class ServerSilence extends Error {
  constructor() {
    super("The server fell silent.");
  }
}

/** Ends a call when nothing comes any more: some networks neither answer nor break off. */
export class SilenceWatch {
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
    this.stop = giveUpAfter(this.longestSilence, () => {
      this.hasEnded = true;
      this.endCall();
    });
  }
}
