import type { Fields } from "../requests/Call";
import { choiceOf, numberOf, textOf } from "../requests/fields";
import { HttpError } from "../requests/responses";
import { EDITED_KINDS, type EditedKind, edit } from "../state/editions";
import type { ServerState } from "../state/ServerState";
import type { TokenKind } from "../state/Tokens";
import { type Fault, Faults, faultOf } from "./faults";
import { fillWith, SCENARIO_NAMES, type ScenarioName } from "./scenarios";

/** Lets tests and developers reset the server and simulate faults. */
export class Control {
  readonly faults = new Faults();

  constructor(private readonly state: ServerState) {}

  /** Deletes all data and faults, then fills the server with the data of the named scenario. */
  reset(scenario: ScenarioName = "samples"): void {
    this.faults.clear();
    fillWith(this.state, scenario);
  }

  /** Applies a fault to the next requests with this name. `Faults.add` explains the names. */
  injectFault(on: string, fault: Fault, times = 1): void {
    this.faults.add(on, fault, times);
  }

  /** Invalidates all existing tokens of this kind. The app may still consider them valid. */
  expire(kind: TokenKind): void {
    this.state.tokens.expire(kind);
  }

  /** Simulates an editor changing or removing an item, set, course, definition or example. */
  edit(pair: string, kind: EditedKind, id: number | string, isRemoved = false): void {
    edit(this.state, pair, kind, id, isRemoved);
  }

  rejectKey(keyId: string): void {
    this.state.rejectedKeys.add(keyId);
  }
}

const TOKENS: TokenKind[] = ["access", "refresh"];

/** The methods of `Control` as POST requests: the fields of the body are the parameters. */
const COMMANDS: Record<string, (control: Control, body: Fields) => void> = {
  reset: (control, body) =>
    control.reset(choiceOf({ scenario: "samples", ...body }, "scenario", SCENARIO_NAMES)),
  "inject-fault": (control, body) =>
    control.injectFault(
      textOf(body, "on"),
      faultOf(Object(body.fault)),
      numberOf({ times: 1, ...body }, "times"),
    ),
  "clear-faults": (control) => control.faults.clear(),
  expire: (control, body) => control.expire(choiceOf(body, "kind", TOKENS)),
  edit: (control, body) =>
    control.edit(
      textOf(body, "pair"),
      choiceOf(body, "kind", EDITED_KINDS),
      numberOf(body, "id"),
      body.isRemoved === true,
    ),
  "reject-key": (control, body) => control.rejectKey(textOf(body, "key")),
};

export function steer(control: Control, command: string, body: Fields): void {
  const run = COMMANDS[command];
  if (!run)
    throw new HttpError(
      404,
      "unknown-command",
      `Use one of these: ${Object.keys(COMMANDS).join(", ")}.`,
    );
  run(control, body);
}
