import { useBreakpointValue } from "@/core/ui/theme";
import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";

export const TILE_WIDTH = { S_0: 32, L_744: 40, XXL_1024: 54 };
const GAP = { S_0: 10, L_744: 12, XXL_1024: 16 };
const IN_A_ROW = { S_0: 7, M_390: 8, L_744: 7 };

/** Where the places of an answer stand. Shorter rows begin below the first one. */
export function useLetterGrid({ tiles }: LetterTiles) {
  const gap = useBreakpointValue(GAP);
  const step = useBreakpointValue(TILE_WIDTH) + gap;
  const columns = Math.min(useBreakpointValue(IN_A_ROW), tiles.length);
  return {
    gap,
    width: columns * step - gap,
    /** How far right of the middle a place stands. */
    offsetOf: (place: number) => ((place % columns) - (columns - 1) / 2) * step,
  };
}
