import { useBreakpointValue } from "@/core/ui/theme";
import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { useColumnWidth } from "../frame/columns";

const ANSWER_WIDTH = { XS: 320, S_0: 300, M_390: 340, L_744: 400, XXL_1024: 480 };
export const TILE_WIDTH = { S_0: 32, L_744: 40, XXL_1024: 54 };
const GAP = { XS: 4, S_0: 10, L_744: 12, XXL_1024: 16 };

/** The least distance of an answer from the edges of its column. */
const MARGIN = 8;

/** Returns the width of the area in which learners type. */
export const useAnswerWidth = () =>
  Math.min(useBreakpointValue(ANSWER_WIDTH), useColumnWidth() - 2 * MARGIN);

/** Calculates the layout of an answer's tiles. Rows are aligned to the left. */
export function useLetterGrid({ tiles }: LetterTiles) {
  const gap = useBreakpointValue(GAP);
  const step = useBreakpointValue(TILE_WIDTH) + gap;
  const columns = Math.min(Math.floor((useAnswerWidth() + gap) / step), tiles.length);
  return {
    gap,
    width: columns * step - gap,
    /** Returns how far a tile is to the right of the center. Negative if it is to the left. */
    offsetOf: (place: number) => ((place % columns) - (columns - 1) / 2) * step,
  };
}
