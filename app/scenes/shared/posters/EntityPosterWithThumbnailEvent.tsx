import { ThumbnailEventSender } from "@/sync/events/ThumbnailEventSender";
import { EntityPoster, type EntityPosterProps } from "./EntityPoster";

/** The server learns which posters its learners have seen. */
export const EntityPosterWithThumbnailEvent = (props: EntityPosterProps) => (
  <EntityPoster
    onLoadEnd={() => ThumbnailEventSender.getInstance().addEntity(props.entity)}
    {...props}
  />
);
