import { send } from "./fetchTransport";

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ["with the announced length is returned", { "content-length": "5" }, "whole"],
  ["that is longer than announced is returned", { "content-length": "3" }, "whole"],
  [
    "that was compressed is returned, although its length differs from the announced one",
    { "content-encoding": "gzip", "content-length": "25" },
    "whole",
  ],
  ["that is shorter than announced throws an error", { "content-length": "9" }, undefined],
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
