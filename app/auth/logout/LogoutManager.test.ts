/*
 * Cuts the sign-out short after a growing number of statements, restarts the app each time and
 * checks that a full sync leaves the same differences from the server as before the first
 * sign-out.
 */
import { bundleApp } from "@/sync/testing/bundleApp";
import { compareStates } from "@/sync/testing/findDifferences";
import { SimulatedWorld } from "@/sync/testing/SimulatedWorld";
import { fillBusyLearner } from "../../../standin/control/busyLearner";

const HOUR = 3_600_000;

test("no data is missing after the next sign-in, even if the app was closed in the middle of the sign-out", async () => {
  const world = new SimulatedWorld(await bundleApp());
  const { server, time } = world;
  fillBusyLearner(server.state, server.learner.account.id, "es-en");
  // Let an hour pass: otherwise, every sync would load this data again, because it is so recent.
  await time.pass(HOUR);
  const learner = await world.addDevice();
  const differences = async () => {
    const { SynchronizeManager, SyncSpot } = learner.app;
    await time.until(SynchronizeManager.getInstance().sync(SyncSpot.All));
    return compareStates(server.learner, learner, "es-en");
  };
  // The baseline is whatever differs after an undisturbed sync, so the test doesn't assume that
  // nothing does.
  const usual = await differences();
  let isEnded = true;
  // Tries 0, 1, 2 and so on, until a sign-out finishes before the app's life is over. That
  // complete sign-out is compared as well.
  for (let statements = 0; isEnded; statements++) {
    const { life } = learner.device;
    life.statementsLeft = statements;
    await time.until(Promise.race([learner.beSignedOut(), life.ended]));
    isEnded = life.isOver;
    await time.until(learner.startAgain());
    expect({ statements, differences: await differences() }).toEqual({
      statements,
      differences: usual,
    });
  }
  await world.end();
});
