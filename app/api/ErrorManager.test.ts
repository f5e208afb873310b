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
  ["a text", "No course", undefined, "No course"],
  ["a web page as text", "<html>502</html>", undefined, SERVER],
  ["blanks", "   ", undefined, undefined],
  ["nothing", undefined, undefined, undefined],
  ["a record of blanks", { code: " ", message: "" }, " ", undefined],
  ["a number", 7, undefined, SERVER],
  ["an empty record", {}, undefined, SERVER],
  ["an exception", new Error("Out of paper"), undefined, "Out of paper"],
  ["no network", failed(-1, ""), -1, OFFLINE],
  ["no network, with a text", failed(-1, "Gone"), -1, "Gone"],
  ["an outdated app", failed(999, ""), 999, OUTDATED],
  ["an unreadable response", failed(502, "<html>", "<html>"), 502, SERVER],
  ["the server's message", failed(400, "Bad", named("used", "In use").data), "used", "In use"],
  ["the server's code alone", named("outdated-app"), "outdated-app", "outdated-app"],
  [
    "the server's code without a wrapper",
    { error: "used", error_description: " " },
    "used",
    "used",
  ],
  ["secrets are missing", named("params", "some secure params are missing"), "params", SERVER],
  ["a reference", failed(500, "Bad", { ref: "x", code: 12, message: "Twelve" }), 12, "Twelve"],
  ["a list", { errors: [{ id: 3, message: "One" }, {}, { message: "Two" }] }, 3, "One\nTwo"],
  ["a cancelled sign-in", named("auth_by_apple", "Cancelled"), "auth_by_apple", undefined],
  ["a cancelled dialog", failed(0, "Error apple auth"), 0, undefined],
])("shows the right message for %s", (_what, error, code, shown) => {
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
