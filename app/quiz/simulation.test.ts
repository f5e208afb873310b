/*
 * Lets a simulated learner take quizzes on two devices that share one simulated server, then
 * checks the faults collected on the way. Each month ends with reviews until nothing is left to
 * ask. The devices are compared last, after all quizzes.
 */
import path from "node:path";
import type { Http } from "@/platform/http/types";
import { bundleApp } from "@/sync/testing/bundleApp";
import { SeededRandom } from "@/sync/testing/SeededRandom";
import { SimulatedWorld } from "@/sync/testing/SimulatedWorld";
import { LearningLife } from "./testing/LearningLife";

const DAYS = 30;
const MONTHS = 2;
const NO_RECORDINGS = { status: 404, headers: {}, bytes: new Uint8Array() };

/** `SEED=7 npx vitest run app/quiz/simulation --silent=false` prints how much is due each day. */
const SEED = Number(process.env.SEED ?? 1);

test("quizzes ask for everything that is due and lose no answers in two months of learning", async () => {
  const launch = await bundleApp(path.join(import.meta.dirname, "testing/appExports.ts"));
  const world = new SimulatedWorld(launch, new SeededRandom(SEED));
  const send: Http["send"] = async (url, call) =>
    url.includes("get-audio-list") ? NO_RECORDINGS : world.server.respond(url, call);
  const phone = await world.addDevice({ name: "phone", send });
  await world.addDevice({ name: "tablet", send });
  const life = new LearningLife(world, phone);
  for (let month = 0; month < MONTHS; month++) {
    await life.live(DAYS);
    await life.reviewAll();
  }
  await life.compare();
  await world.end();
  // Printed before the check, so that the story also appears if the test fails. Faults are
  // collected instead of thrown, so one run can show several.
  console.log(life.story.join("\n"));
  expect(life.faults).toEqual([]);
}, 120_000);
