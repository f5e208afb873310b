/*
 * Answers one HTTP request, from the common headers to sending the reply. Routing, taking a fault
 * and running the handler all happen inside responseOf, so an error thrown in one of them becomes
 * an error response, which then goes through partOf and the sending step like other responses.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { type Fault, send, sendFaulty } from "./control/faults";
import { partOf } from "./requests/ranges";
import { HttpError, responseOf } from "./requests/responses";
import { type Parts, routeOf } from "./routes";

function allowEveryPage(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader("access-control-allow-origin", "*");
  response.setHeader("access-control-expose-headers", "*");
  // "*" doesn't include the Authorization header, so the requested headers are listed.
  const asked = request.headers["access-control-request-headers"];
  if (asked) response.setHeader("access-control-allow-headers", asked);
  response.setHeader("access-control-max-age", "7200");
}

function refuse({
  status = 500,
  error = "server-error",
  description = "The server refuses this for now.",
}: Partial<Refused>) {
  throw new HttpError(status, error, description);
}
type Refused = Extract<Fault, { kind: "refuse" }>;

export async function serve(parts: Parts, request: IncomingMessage, response: ServerResponse) {
  allowEveryPage(request, response);
  response.setHeader("date", new Date(parts.state.now() * 1000).toUTCString());
  // Preflight requests end here, before routing, so they never use up a fault.
  if (request.method === "OPTIONS") return response.writeHead(204).end();
  let fault: Fault | undefined;
  const whole = await responseOf(async () => {
    const { name, handle } = await routeOf(parts, request);
    fault = name ? parts.control.faults.take(name) : undefined;
    // A refused or silent request doesn't reach its handler. For the other kinds of fault the
    // handler runs first, and sendFaulty gets the finished reply.
    if (fault?.kind === "refuse") refuse(fault);
    return fault?.kind === "silent" ? undefined : handle();
  });
  const reply = partOf(whole, request.headers.range);
  if (fault) await sendFaulty(response, reply, fault);
  else send(response, reply);
}
