import { send } from "./fetchTransport";

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["is returned if it is as long as its header says", { "content-length": "5" }, "whole"],
  ["is returned if it is longer than its header says", { "content-length": "3" }, "whole"],
  [
    "is returned if its header gives the compressed length",
    { "content-encoding": "gzip", "content-length": "25" },
    "whole",
  ],
  ["throws an error if it is shorter than its header says", { "content-length": "9" }, undefined],
])("a response %s", async (_, headers, text) => {
  vi.stubGlobal("fetch", async () => new Response("whole", { headers }));
  const response = send("http://localhost/", { method: "GET" });
  if (text === undefined) await expect(response).rejects.toThrow("broke off");
  else expect(new TextDecoder().decode((await response).bytes)).toBe(text);
});

test("a request can be canceled even if its response never ends", async () => {
  vi.stubGlobal("fetch", async () => new Response(new ReadableStream()));
  const call = new AbortController();
  const response = send("http://localhost/", { method: "GET", signal: call.signal });
  setTimeout(() => call.abort());
  await expect(response).rejects.toMatchObject({ name: "AbortError" });
});
