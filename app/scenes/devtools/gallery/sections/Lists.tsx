import { useCallback, useState } from "react";
import { Modal, View } from "react-native";
import { BROADCAST_EVENTS } from "@/core/events/BROADCAST_EVENTS";
import { eventBus } from "@/core/events/eventBus";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import type { MediaTag } from "@/database/entities/tags";
import { EntityListView } from "@/scenes/shared/lists/EntityListView";
import { ContentTypeFilter, ProgressFilter } from "@/scenes/shared/lists/FilterView";
import { ListFooterType } from "@/scenes/shared/lists/ListFooter";
import { Caption } from "../Caption";
import { GallerySection } from "../GallerySection";
import { GalleryStyles } from "../GalleryStyles";
import { ITEMS } from "../ITEMS";

const toggleFilter = (isDisabled: boolean) =>
  eventBus.emit(BROADCAST_EVENTS.TOGGLE_FILTER_DISABLE, isDisabled);

export const Lists = () => {
  const styles = useStyles(GalleryStyles);
  const [footerType, setFooterType] = useState(ListFooterType.NONE);

  return (
    <GallerySection title="Lists">
      <ProgressFilter />
      <View style={styles.row}>
        <LinkButton title="Disable it" onPress={() => toggleFilter(true)} />
        <LinkButton title="Enable it" onPress={() => toggleFilter(false)} />
      </View>
      <ContentTypeFilter />
      <View style={styles.row}>
        <LinkButton
          title="List with suggestions"
          onPress={() => setFooterType(ListFooterType.SUGGESTION)}
        />
        <LinkButton
          title="List with the known words"
          onPress={() => setFooterType(ListFooterType.ALREADY_KNOWN_CELL)}
        />
      </View>
      <Caption text="Pressed rows leave these lists" />
      {footerType !== ListFooterType.NONE && (
        <VanishingList footerType={footerType} onClose={() => setFooterType(ListFooterType.NONE)} />
      )}
    </GallerySection>
  );
};

interface VanishingListProps {
  footerType: ListFooterType;
  onClose: () => void;
}

/** Opens in a modal, because a list can't scroll inside another one. */
const VanishingList = ({ footerType, onClose }: VanishingListProps) => {
  const styles = useStyles(GalleryStyles);
  const [entities, setEntities] = useState(ITEMS);
  const [pressed, setPressed] = useState<MediaTag>();
  const isPressed = useCallback((entity: Entity) => entity.getTag() === pressed, [pressed]);
  const leave = useCallback(
    (gone: Entity) => setEntities((all) => all.filter((entity) => entity !== gone)),
    [],
  );

  return (
    <Modal onRequestClose={onClose}>
      <View style={styles.page}>
        <NavigationHeader title="List" leftButton={{ onPress: onClose }} showLine />
        <EntityListView
          entities={entities}
          origin="gallery"
          footerType={footerType}
          isShowDueDate
          onCellPress={setPressed}
          isCellDisappearing={isPressed}
          onCellAnimationCompleted={leave}
        />
      </View>
    </Modal>
  );
};
