export interface PlaylistType {
  id: number;
  title: string;
  /** Identifies the playlist on the server. */
  uuid: string;
  created: number;
  itemsCount: number;
  entityType: "playlist";
}
