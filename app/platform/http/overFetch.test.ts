/*
 * Runs `send` against a stubbed global `fetch`, so no server is needed. The first test varies only
 * the headers around one fixed body, and the second ends a call whose body stays silent.
 */
import { send } from "./overFetch";

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["is whole", { "content-length": "5" }, "whole"],
  ["is longer than what travelled", { "content-length": "3" }, "whole"],
  ["is packed", { "content-encoding": "gzip", "content-length": "25" }, "whole"],
  ["broke off unnoticed", { "content-length": "9" }, undefined],
])("an answer that %s", async (_, headers, text) => {
  // The body is the 5 bytes of "whole" in each case, whatever length the headers state.
  vi.stubGlobal("fetch", async () => new Response("whole", { headers }));
  const answer = send("http://localhost/", { method: "GET" });
  if (text === undefined) await expect(answer).rejects.toThrow("broke off");
  else expect(new TextDecoder().decode((await answer).bytes)).toBe(text);
});

test("a call can be ended although the device has forgotten its answer", async () => {
  // This body never delivers a piece and never closes, and the stub ignores the signal.
  vi.stubGlobal("fetch", async () => new Response(new ReadableStream()));
  const call = new AbortController();
  const answer = send("http://localhost/", { method: "GET", signal: call.signal });
  setTimeout(() => call.abort());
  await expect(answer).rejects.toMatchObject({ name: "AbortError" });
});
