export enum QVPosterResizeMode {
  /** At its own size, clipped by the box. */
  center,
  cover,
  contain,
  stretch,
}
