/** The height of a box as a share of its width; NONE draws the content without a box. */
export enum EmbedResponsiveStyles {
  DEFAULT,
  SIZE_4_3,
  SIZE_3_2,
  SIZE_16_9,
  NONE,
}
