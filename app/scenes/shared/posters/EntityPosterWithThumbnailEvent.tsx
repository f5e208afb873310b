import { ThumbnailEventSender } from "@/sync/events/ThumbnailEventSender";
import { EntityPoster, type EntityPosterProps } from "./EntityPoster";

/** A poster that is reported to the server once the learner has seen it. */
export const EntityPosterWithThumbnailEvent = (props: EntityPosterProps) => (
  <EntityPoster
    onLoadEnd={() => ThumbnailEventSender.getInstance().addEntity(props.entity)}
    {...props}
  />
);
