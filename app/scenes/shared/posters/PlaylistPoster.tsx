import { useEffect, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { loadEntities } from "@/catalogue/lists/loadEntities";
import { playlistItems } from "@/catalogue/playlists/playlistItems";
import { EntityType } from "@/core/shared/EntityType";
import { PosterType } from "@/core/shared/PosterType";
import { EntityPicture } from "./EntityPicture";
import type { EntityPosterProps } from "./EntityPoster";
import { posterAddress } from "./posterAddress";

/**
 * Used instead of the first item of an empty playlist. If the server has no picture with this ID,
 * the playlist shows an icon.
 */
const NO_ITEM = { type: EntityType.VIDEO, getId: () => -1 };

/** Shows the picture of the playlist's first item. */
export const PlaylistPoster = (props: Omit<EntityPosterProps, "type" | "language">) => {
  const { entity } = props;
  const [url, setUrl] = useState<string>();

  useEffect(() => {
    let isShown = true;
    const load = async () => {
      const [first = NO_ITEM] = await loadEntities(playlistItems(entity.getId(), 1));
      if (isShown) setUrl(posterAddress(first, PosterType.big));
    };
    inBackground(load());
    return () => {
      isShown = false;
    };
  }, [entity]);

  return <EntityPicture {...props} url={url} />;
};
