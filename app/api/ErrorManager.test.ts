/*
 * Feeds errors of many shapes to `readFailure` and `ErrorManager` and checks what reaches the
 * learner. The table compares the extracted code, then logs and shows the error and reads the
 * resulting alert from the shared `AlertStore`. The other tests watch the side effects of `log`:
 * the sign-out event on the event bus and the text in the bug report.
 */
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { AlertStore } from "@/core/stores/AlertStore";
import { bugReports } from "@/platform/bugReporter";
import { ErrorManager } from "./ErrorManager";
import { readFailure } from "./errors/readFailure";

/**
 * The texts are written out here instead of being taken from `DefaultMessages`, so a changed
 * wording makes the tests fail.
 */
const OFFLINE = "Please check your Internet connection.";
const OUTDATED =
  "You are using an outdated app version. Please update the app to the newest version.";
const SERVER = "We are currently experiencing some server issues, please try again later.";

// `log` writes each error to the console, which would clutter the test output.
for (const name of ["log", "error"] as const) vi.spyOn(console, name).mockImplementation(() => {});

const shownTexts = () => AlertStore.getState().alerts.map(({ text }) => text);
// The store outlives a single test, so alerts of the case before would be counted too.
beforeEach(() => AlertStore.setState({ alerts: [] }));

/**
 * `named` is an error in the server's format and `failed` is a failed request. Passing the `data`
 * of the first to the second gives a request that the server has answered with an error.
 */
const named = (error: string, error_description = "") => ({ data: { error, error_description } });
const failed = (code: number, message: string, data?: unknown) => ({ code, message, data });

// `code` is what `readFailure` has to extract, and `shown` is the only alert expected, or
// undefined for none. Several cases fix which text wins: with status 400, message "Bad" and a body
// that says "used" and "In use", the body supplies both code and text.
test.each<[what: string, error: unknown, code: unknown, shown: string | undefined]>([
  ["an error that is only a text shows the text", "No course", undefined, "No course"],
  [
    "an error that is an HTML page is shown as a server issue",
    "<html>502</html>",
    undefined,
    SERVER,
  ],
  ["an error that is a blank text shows no message", "   ", undefined, undefined],
  ["an undefined error shows no message", undefined, undefined, undefined],
  [
    "an error with a blank code and a blank message shows no message",
    { code: " ", message: "" },
    " ",
    undefined,
  ],
  ["an error that is a number is shown as a server issue", 7, undefined, SERVER],
  ["an error that is an empty object is shown as a server issue", {}, undefined, SERVER],
  ["an exception shows its message", new Error("Out of paper"), undefined, "Out of paper"],
  [
    "a network error asks the learner to check the Internet connection",
    failed(-1, ""),
    -1,
    OFFLINE,
  ],
  ["a network error with its own message shows this message", failed(-1, "Gone"), -1, "Gone"],
  [
    "an error with code 999 and no message asks the learner to update the app",
    failed(999, ""),
    999,
    OUTDATED,
  ],
  [
    "an unreadable response is shown as a server issue",
    failed(502, "<html>", "<html>"),
    502,
    SERVER,
  ],
  [
    "an error from the server shows the server's message",
    failed(400, "Bad", named("used", "In use").data),
    "used",
    "In use",
  ],
  [
    "an error from the server without a message shows its code",
    named("outdated-app"),
    "outdated-app",
    "outdated-app",
  ],
  [
    "an error code outside of `data` is shown if there is no message",
    { error: "used", error_description: " " },
    "used",
    "used",
  ],
  [
    "an error about missing security parameters is shown as a server issue",
    named("params", "some secure params are missing"),
    "params",
    SERVER,
  ],
  [
    "an error with a `ref` shows the message in its data",
    failed(500, "Bad", { ref: "x", code: 12, message: "Twelve" }),
    12,
    "Twelve",
  ],
  [
    "a list of errors shows all of their messages",
    { errors: [{ id: 3, message: "One" }, {}, { message: "Two" }] },
    3,
    "One\nTwo",
  ],
  [
    "a canceled sign-in shows no message",
    named("auth_by_apple", "Cancelled"),
    "auth_by_apple",
    undefined,
  ],
  ["a canceled Apple ID dialog shows no message", failed(0, "Error apple auth"), 0, undefined],
])("%s", (_what, error, code, shown) => {
  expect(readFailure(error).code).toBe(code);
  new ErrorManager(error).log().showToUser();
  // Comparing the whole list also catches a second alert or an empty one.
  expect(shownTexts()).toEqual(shown === undefined ? [] : [shown]);
});

test("an error triggers a sign-out only if the server has rejected the token", () => {
  const onLogout = vi.fn();
  const leave = eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, onLogout);
  // The code is found anywhere in the error's JSON: here in the response body, in the next line in
  // the message of an exception. Each of them emits the event once, which makes two calls.
  new ErrorManager(failed(401, "", named("invalid-access", "Sign in again").data)).log();
  new ErrorManager(new Error("invalid-access")).log();
  expect(onLogout).toHaveBeenCalledTimes(2);
  // Being offline says nothing about the token, so the count has to stay at two.
  new ErrorManager(failed(-1, "")).log();
  expect(onLogout).toHaveBeenCalledTimes(2);
  leave();
});

test("an error that can't be converted to JSON is still logged", () => {
  const circle: Record<string, unknown> = { message: "Round" };
  // `JSON.stringify` throws on an object that contains itself, and `log` must survive that.
  circle.self = circle;
  new ErrorManager(circle).log();
  // The last report is the one to check, because earlier tests have logged errors too.
  expect(bugReports.valuesOf("logError").at(-1)).toEqual(["Round"]);
});
