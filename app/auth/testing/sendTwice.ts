/**
 * Sends requests whose URL contains `name` twice, and only returns the second response. Phones and
 * browsers do the same if a reused connection breaks before the response arrives.
 */
export async function sendTwice(name: string): Promise<void> {
  const { fakeHttp } = await import("@/platform/http/index.node");
  const { send } = await import("@/platform/http/fetchTransport");
  fakeHttp(async (url, call) => {
    if (url.includes(name)) await send(url, call);
    return send(url, call);
  });
}
