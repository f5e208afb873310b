import { storedUserId } from "@/auth/user/storedUserId";
import { sqlite } from "@/platform/sqlite";
import { timers } from "@/platform/timers";

/**
 * A signed-in learner waits for the database longer than for anything else. Browsers start its worker
 * only between two tasks of the page, so that all other code comes in several.
 */
if (storedUserId() !== undefined) sqlite.warmUp();
timers.after(0, () => {
  require("./openDatabaseAhead");
  timers.after(0, () => {
    require("expo");
    timers.after(0, () => require("./register"));
  });
});
