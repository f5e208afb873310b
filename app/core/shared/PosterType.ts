/** How large a picture the server is asked for. */
export enum PosterType {
  small,
  big,
}
