import { Refusal } from "../requests/answers";
import type { Fields } from "../requests/Call";
import { numberOf, textOf } from "../requests/fields";
import { type EditedKind, edit } from "../world/editions";
import type { TokenKind } from "../world/Tokens";
import type { World } from "../world/World";
import { type Fault, Faults } from "./faults";
import { fillWith, SITUATIONS, type SituationName } from "./situations";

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

/** The same by POST, with the names of the parameters as fields of the body. */
export const controlRoutes: Record<string, (control: Control, body: Fields) => void> = {
  "/standin/reset": (control, body) => {
    const situation = String(body.situation ?? "samples");
    if (!(situation in SITUATIONS))
      throw new Refusal(400, "unknown-situation", Object.keys(SITUATIONS).join(", "));
    control.reset(situation as SituationName);
  },
  "/standin/disturb": (control, body) =>
    control.disturb(
      textOf(body, "on"),
      body.fault as Fault,
      body.times === undefined ? 1 : numberOf(body, "times"),
    ),
  "/standin/clear-faults": (control) => control.faults.clear(),
  "/standin/expire": (control, body) => control.expire(textOf(body, "kind") as TokenKind),
  "/standin/edit": (control, body) =>
    control.edit(
      textOf(body, "pair"),
      textOf(body, "kind") as EditedKind,
      numberOf(body, "id"),
      body.isRemoved === true,
    ),
  "/standin/reject-key": (control, body) => control.rejectKey(textOf(body, "key")),
};
