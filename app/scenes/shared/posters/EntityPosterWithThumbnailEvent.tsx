import { ThumbnailEventSender } from "@/sync/events/ThumbnailEventSender";
import { EntityPoster, type EntityPosterProps } from "./EntityPoster";

/** A poster that counts its item as seen when the picture has finished loading. */
export const EntityPosterWithThumbnailEvent = (props: EntityPosterProps) => (
  <EntityPoster
    onLoadEnd={() => ThumbnailEventSender.getInstance().addEntity(props.entity)}
    {...props}
  />
);
