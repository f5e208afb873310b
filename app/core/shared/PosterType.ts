/** The size of picture to request from the server. */
export enum PosterType {
  small,
  big,
}
