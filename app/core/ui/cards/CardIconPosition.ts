/**
 * The side of the title on which a card shows its icon.
 */
export enum CardIconPosition {
  LEFT,
  RIGHT,
}
