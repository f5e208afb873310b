/*
 * Lists the chosen events, each with a delete button, and asks before it deletes all of them. The
 * events belong to the parent: this component only reports what to delete and is drawn again with
 * the new list.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { Pressable, RefreshControl } from "react-native";
import { QVAlert } from "@/api/QVAlert";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { QVSvgCrossCircle } from "@/core/ui/icons/QVSvgCrossCircle";
import { useStyles } from "@/core/ui/theme";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { EventCell } from "./EventCell";
import { NothingFound } from "./NothingFound";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";

interface EventsListProps {
  events: readonly QuizEventType[];
  onClearAll: () => void;
  /**
   * Gets the same object that is in `events`, so the parent can find it by identity.
   */
  onDelete: (event: QuizEventType) => void;
}

/** The chosen questions. Pulling the list down offers to delete all of them. */
export const EventsList = ({ events, onClearAll, onDelete }: EventsListProps) => {
  const styles = useStyles(QuizDevToolsStyles);
  // True while the question is open. It also keeps the spinner of the pulled list turning, as
  // `RefreshControl` expects `refreshing` to become true in `onRefresh`.
  const [isAsking, setIsAsking] = useState(false);
  // Must come after the hooks. It also removes the "Delete All" link when there is nothing to
  // delete.
  if (events.length === 0) return <NothingFound />;

  // Shared by the pull gesture and the link below the list. Both buttons of the question have to
  // call `stopAsking`, or the spinner would go on turning.
  const askToDeleteAll = () => {
    setIsAsking(true);
    const stopAsking = () => setIsAsking(false);
    new QVAlert("Delete All").showWithButtons("Are you sure you want to delete all events?", [
      {
        text: "Delete",
        // Ends the asking state first, while the list is still shown. `onClearAll` then leads to
        // an empty list.
        onPress: () => {
          stopAsking();
          onClearAll();
        },
      },
      { text: "Cancel", style: "cancel", onPress: stopAsking },
    ]);
  };
  return (
    <FlashList
      data={events}
      refreshControl={<RefreshControl refreshing={isAsking} onRefresh={askToDeleteAll} />}
      renderItem={({ item }) => (
        <EventCell event={item}>
          <Pressable
            role="button"
            aria-label="Delete"
            onPress={() => onDelete(item)}
            style={styles.delete}
          >
            <QVSvgCrossCircle size={20} color={styles.delete.color} />
          </Pressable>
        </EventCell>
      )}
      // For browsers and screen readers, where the list can't be pulled down.
      ListFooterComponent={<LinkButton title="Delete All" onPress={askToDeleteAll} />}
    />
  );
};
