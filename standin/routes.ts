/*
 * Decides what a request is for and returns a Route, whose handle does the actual work later. The
 * URL is tried as a steering command, then as an API call, then as a database or player file, and
 * last as a path in the exported app; the first match wins. The caller can take a fault by the
 * route's name before it runs handle, so a fault can stop a request before its handler changes
 * data.
 */
import type { IncomingMessage } from "node:http";
import { PAIR_CODES } from "./content/pairs";
import { type Control, steer } from "./control/Control";
import { databaseFile } from "./database/databaseFile";
import { ENDPOINTS } from "./endpoints";
import { media } from "./media/media";
import { readBody, readCall } from "./requests/Call";
import { FileResponse, HttpError } from "./requests/responses";
import type { StaticFiles } from "./StaticFiles";
import type { ServerState } from "./state/ServerState";

export interface Parts {
  state: ServerState;
  control: Control;
  /** The exported app, if this server also serves it. */
  files: StaticFiles | undefined;
}

export interface Route {
  /** The name to inject faults with. Undefined if faults never affect these requests. */
  name?: string;
  handle(): unknown;
}

async function database(pair: string, { now }: ServerState) {
  if (!PAIR_CODES.includes(pair))
    throw new HttpError(404, "not-found", `There is no database for ${pair}.`);
  return new FileResponse(await databaseFile(pair, now()));
}

function playerFile(file: string) {
  const response = media.player(file);
  if (!response) throw new HttpError(404, "not-found", `There is no player file "${file}".`);
  return response;
}

/** Files that are requested by their URL, outside the API. */
const FILES = [
  { name: "database", address: /^\/databases\/(.+)\.db$/, respond: database },
  { name: "player", address: /^\/player\/(.*)$/, respond: playerFile },
];

const STEERING = /^\/standin\/(.*)$/;

export async function routeOf(parts: Parts, request: IncomingMessage): Promise<Route> {
  const { state, control, files } = parts;
  const url = new URL(request.url ?? "/", state.url);
  const command = STEERING.exec(url.pathname)?.[1];
  // Has no name, so a fault can't block the commands that inject faults. An empty command, from
  // "/standin/", is passed on to steer too.
  if (command !== undefined)
    return { handle: async () => steer(control, command, await readBody(request)) };
  const call = await readCall(request, url);
  if (call) {
    const endpoint = ENDPOINTS[call.endpoint];
    if (!endpoint)
      throw new HttpError(404, "unknown-entry", `There is no endpoint "${call.endpoint}".`);
    // A call with an empty action takes the endpoint as its name for faults.
    return { name: call.action || call.endpoint, handle: () => endpoint(call, state) };
  }
  for (const { name, address, respond } of FILES) {
    // Compares with undefined because "/player/" matches with an empty file name, which must still
    // reach playerFile.
    const file = address.exec(url.pathname)?.[1];
    if (file !== undefined) return { name, handle: () => respond(file, state) };
  }
  if (!files) throw new HttpError(404, "not-found", `There is no ${url.pathname}.`);
  return { handle: () => files.respond(url.pathname) };
}
