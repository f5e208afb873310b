import type { IncomingMessage, ServerResponse } from "node:http";
import { type Control, controlRoutes } from "./control/Control";
import { type Fault, send, sendFaulty } from "./control/faults";
import { ENTRIES } from "./entries";
import type { StaticFiles } from "./files/staticFiles";
import { answerOf, Refusal } from "./requests/answers";
import { readBody, readCall } from "./requests/Call";
import { partOf } from "./requests/ranges";
import type { World } from "./world/World";

export interface Parts {
  world: World;
  control: Control;
  files: StaticFiles | undefined;
}

interface Route {
  /** Under which faults are planned; nothing for what never goes wrong. */
  name?: string;
  handle(): unknown;
}

/** The page that plays videos, and what it loads. */
const PLAYER = "/player/";

function playerFile({ media }: World, file: string) {
  const answer = media.player(file);
  if (!answer) throw new Refusal(404, "not-found", `The player has no ${file}.`);
  return answer;
}

async function routeOf(parts: Parts, request: IncomingMessage): Promise<Route> {
  const { world, control, files } = parts;
  const url = new URL(request.url ?? "/", world.url);
  const steer = controlRoutes[url.pathname];
  if (steer) return { handle: async () => steer(control, await readBody(request)) };
  const call = await readCall(request, url);
  if (call) {
    const entry = ENTRIES[call.entry];
    if (!entry) throw new Refusal(404, "unknown-entry", `No entry point "${call.entry}".`);
    return { name: call.action || call.entry, handle: () => entry(call, world) };
  }
  if (url.pathname.startsWith(PLAYER)) {
    return { name: "player", handle: () => playerFile(world, url.pathname.slice(PLAYER.length)) };
  }
  if (!files) throw new Refusal(404, "not-found", `There is no ${url.pathname}.`);
  return { handle: () => files.answer(url.pathname) };
}

function allowEveryPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader("access-control-allow-origin", "*");
  response.setHeader("access-control-expose-headers", "*");
  // A star doesn't stand for "Authorization".
  const asked = request.headers["access-control-request-headers"];
  if (asked) response.setHeader("access-control-allow-headers", asked);
  response.setHeader("access-control-max-age", "7200");
}

function refuse({ status = 500, error = "server-error", description = "" }: Partial<Refused>) {
  throw new Refusal(status, error, description);
}
type Refused = Extract<Fault, { kind: "refuse" }>;

export async function serve(parts: Parts, request: IncomingMessage, response: ServerResponse) {
  allowEveryPage(request, response);
  if (request.method === "OPTIONS") return response.writeHead(204).end();
  let fault: Fault | undefined;
  const whole = await answerOf(async () => {
    const { name, handle } = await routeOf(parts, request);
    fault = name ? parts.control.faults.take(name) : undefined;
    if (fault?.kind === "refuse") refuse(fault);
    return fault?.kind === "silent" ? undefined : handle();
  });
  const answer = partOf(whole, request.headers.range);
  if (fault) await sendFaulty(response, answer, fault);
  else send(response, answer);
}
