/**
 * What phones and browsers do when the answer to such a call is lost with a kept connection: only the
 * second answer arrives.
 */
export async function sendTwice(name: string): Promise<void> {
  const { holdHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/overFetch");
  holdHttp(async (url, call) => {
    if (url.includes(name)) await send(url, call);
    return send(url, call);
  });
}
