import { useBreakpointValue } from "@/core/ui/theme";
import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { useLetterBreakpoint } from "../frame/SideBySide";

export const TILE_WIDTH = { S_0: 32, L_744: 40, XXL_1024: 54 };
const GAP = { S_0: 10, L_744: 12, XXL_1024: 16 };
const IN_A_ROW = { S_0: 7, M_390: 8, L_744: 7 };

/** Calculates the layout of an answer's tiles. Rows are aligned to the left. */
export function useLetterGrid({ tiles }: LetterTiles) {
  const breakpoint = useLetterBreakpoint();
  const gap = useBreakpointValue(GAP, breakpoint);
  const step = useBreakpointValue(TILE_WIDTH, breakpoint) + gap;
  const columns = Math.min(useBreakpointValue(IN_A_ROW, breakpoint), tiles.length);
  return {
    gap,
    width: columns * step - gap,
    /** Returns how far a tile is to the right of the center. Negative if it is to the left. */
    offsetOf: (place: number) => ((place % columns) - (columns - 1) / 2) * step,
  };
}
