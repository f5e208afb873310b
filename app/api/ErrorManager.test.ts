import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { AlertStore } from "@/core/stores/AlertStore";
import { bugReports } from "@/platform/bugReporter";
import { ErrorManager } from "./ErrorManager";
import { readFailure } from "./errors/readFailure";

const OFFLINE = "Please check your Internet connection.";
const OUTDATED =
  "You are using an outdated app version. Please update the app to the newest version.";
const SERVER = "We are currently experiencing some server issues, please try again later.";

for (const name of ["log", "error"] as const) vi.spyOn(console, name).mockImplementation(() => {});

const shownTexts = () => AlertStore.getState().alerts.map(({ text }) => text);
beforeEach(() => AlertStore.setState({ alerts: [] }));

const named = (error: string, error_description = "") => ({ data: { error, error_description } });
const failed = (code: number, message: string, data?: unknown) => ({ code, message, data });

test.each<[what: string, error: unknown, code: unknown, shown: string | undefined]>([
  ["an error that is only text", "No course", undefined, "No course"],
  ["an error that is an HTML page", "<html>502</html>", undefined, SERVER],
  ["a blank text", "   ", undefined, undefined],
  ["an undefined error", undefined, undefined, undefined],
  ["an error whose code and message are blank", { code: " ", message: "" }, " ", undefined],
  ["an error that is a number", 7, undefined, SERVER],
  ["an empty object", {}, undefined, SERVER],
  ["an exception", new Error("Out of paper"), undefined, "Out of paper"],
  ["a network error", failed(-1, ""), -1, OFFLINE],
  ["a network error with a message of its own", failed(-1, "Gone"), -1, "Gone"],
  ["an outdated app", failed(999, ""), 999, OUTDATED],
  ["an unreadable response", failed(502, "<html>", "<html>"), 502, SERVER],
  [
    "an error with a message from the server",
    failed(400, "Bad", named("used", "In use").data),
    "used",
    "In use",
  ],
  [
    "an error with only a code from the server",
    named("outdated-app"),
    "outdated-app",
    "outdated-app",
  ],
  [
    "a response with an error code that isn't inside `data`",
    { error: "used", error_description: " " },
    "used",
    "used",
  ],
  [
    "missing security parameters",
    named("params", "some secure params are missing"),
    "params",
    SERVER,
  ],
  [
    "an error with a `ref` and a code",
    failed(500, "Bad", { ref: "x", code: 12, message: "Twelve" }),
    12,
    "Twelve",
  ],
  [
    "a list of errors",
    { errors: [{ id: 3, message: "One" }, {}, { message: "Two" }] },
    3,
    "One\nTwo",
  ],
  ["a canceled sign-in", named("auth_by_apple", "Cancelled"), "auth_by_apple", undefined],
  ["a canceled Apple ID dialog", failed(0, "Error apple auth"), 0, undefined],
])("shows the right message, if any, for %s", (_what, error, code, shown) => {
  expect(readFailure(error).code).toBe(code);
  new ErrorManager(error).log().showToUser();
  expect(shownTexts()).toEqual(shown === undefined ? [] : [shown]);
});

test("rejected credentials request a sign-out, even inside an exception", () => {
  const onLogout = vi.fn();
  const leave = eventBus.on(BROADCAST_EVENTS.LOGOUT_NEEDED, onLogout);
  new ErrorManager(failed(401, "", named("invalid-access", "Sign in again").data)).log();
  new ErrorManager(new Error("invalid-access")).log();
  expect(onLogout).toHaveBeenCalledTimes(2);
  new ErrorManager(failed(-1, "")).log();
  expect(onLogout).toHaveBeenCalledTimes(2);
  leave();
});

test("an error that can't be converted to JSON is still logged", () => {
  const circle: Record<string, unknown> = { message: "Round" };
  circle.self = circle;
  new ErrorManager(circle).log();
  expect(bugReports.valuesOf("logError").at(-1)).toEqual(["Round"]);
});
