import { Refusal } from "../requests/answers";
import type { Fields } from "../requests/Call";
import { choiceOf, numberOf, textOf } from "../requests/fields";
import { EDITED_KINDS, type EditedKind, edit } from "../world/editions";
import type { TokenKind } from "../world/Tokens";
import type { World } from "../world/World";
import { type Fault, Faults, faultOf } from "./faults";
import { fillWith, SITUATION_NAMES, type SituationName } from "./situations";

/** How tests and people steer the server. */
export class Control {
  readonly faults = new Faults();

  constructor(private readonly world: World) {}

  /** Forgets everything, faults too, and fills the server with a named situation. */
  reset(situation: SituationName = "samples"): void {
    this.faults.clear();
    fillWith(this.world, situation);
  }

  /** The next calls of this name go wrong. */
  disturb(on: string, fault: Fault, times = 1): void {
    this.faults.add(on, fault, times);
  }

  /** Tokens issued until now are refused, though the application may still think them good. */
  expire(kind: TokenKind): void {
    this.world.tokens.expire(kind);
  }

  /** Editors changed a content, set, course, definition or example, or took it away. */
  edit(pair: string, kind: EditedKind, id: number | string, isRemoved = false): void {
    edit(this.world, pair, kind, id, isRemoved);
  }

  rejectKey(keyId: string): void {
    this.world.rejectedKeys.add(keyId);
  }
}

const TOKENS: TokenKind[] = ["access", "refresh"];

/** The same by POST, with the names of the parameters as fields of the body. */
const COMMANDS: Record<string, (control: Control, body: Fields) => void> = {
  reset: (control, body) =>
    control.reset(choiceOf({ situation: "samples", ...body }, "situation", SITUATION_NAMES)),
  disturb: (control, body) =>
    control.disturb(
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
    throw new Refusal(404, "unknown-command", `There are ${Object.keys(COMMANDS).join(", ")}.`);
  run(control, body);
}
