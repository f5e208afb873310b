export interface PlaylistType {
  id: number;
  title: string;
  /** By this the server knows the playlist. */
  uuid: string;
  created: number;
  itemsCount: number;
  entityType: "playlist";
}
