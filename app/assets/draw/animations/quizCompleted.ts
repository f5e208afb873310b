/*
 * Plays one run of 66 frames whose layers hand over to each other by frame number. The green ring
 * is trimmed from 0 to 100 percent by frame 25, the badge grows from frame 22, sparks and confetti
 * start at 24 and 26, and the tick is drawn from 31 to 41. Moving one of these means moving the
 * others. The badge outline counts in steps of 15 degrees: it starts at step -1, and its twelfth
 * curve ends at step 23, the same point, so that it closes without a gap.
 */
import { PALETTE } from "../palette";
import {
  documentOf,
  fill,
  move,
  oval,
  painted,
  part,
  path,
  spring,
  stroke,
  trim,
} from "./document";
import { burst, sparks } from "./props";

const { green, sun, white, mist } = PALETTE;

/** The outline of a badge: a circle with twelve waves. */
const BADGE = `${Array.from({ length: 12 }, (_, corner) => {
  const on = (r: number, step: number) => {
    const angle = (step * Math.PI) / 12 - Math.PI / 2;
    return `${(r * Math.cos(angle)).toFixed(1)} ${(r * Math.sin(angle)).toFixed(1)}`;
  };
  return `${corner === 0 ? `M${on(80, -1)}` : ""}Q${on(104, 2 * corner)} ${on(80, 2 * corner + 1)}`;
}).join("")}Z`;

/** A ring fills up, then a badge with a check mark pops up. */
export const quizCompleted = documentOf({
  name: "Completed",
  size: [400, 400],
  rate: 30,
  frames: 66,
  layers: [
    { name: "Confetti", items: burst([200, 200], 172, 26, 65, 18, [400, 400]) },
    { name: "Sparks", items: [sparks([200, 200], 150, 178, 24, sun)] },
    {
      name: "Ring",
      at: [200, 200],
      scale: move([24, [100, 100]], [28, [106, 106]], [34, [100, 100]]),
      items: [
        painted([oval(0, 0, 250)], stroke(mist, 22)),
        painted([oval(0, 0, 250)], trim(0, move([0, 0], [25, 100])), stroke(green, 22)),
      ],
    },
    {
      name: "Badge",
      at: [200, 200],
      scale: spring([22, [0, 0]], [34, [112, 112]]),
      turn: move([22, -60], [36, 0]),
      items: [path(BADGE, fill(green))],
    },
    {
      name: "Tick",
      at: [200, 200],
      from: 31,
      items: [
        part(
          {},
          { ...path("M-36 3L-11 29L38 -27", trim(0, move([31, 0], [41, 100])), stroke(white, 17)) },
        ),
      ],
    },
  ],
});
