/*
 * Holds the state of the page where a quiz is put together: the entity to search, the current tab
 * and the chosen events. The search adds events and the list removes them, both through `change`,
 * and the header starts a quiz with them. Until the entity is loaded, there are no tabs and no
 * content, just the header.
 */
import { useState } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { useStyles } from "@/core/ui/theme";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EventsKeeper } from "@/devtools/quiz/EventsKeeper";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import { QuizStarterManager } from "@/quiz/QuizStarterManager";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { EventsList } from "./EventsList";
import { EventsSearch } from "./EventsSearch";
import { QuizDevToolsStyles } from "./QuizDevToolsStyles";
import { QuizDevToolsTab } from "./QuizDevToolsTabs";
import { QuizEventsHeader } from "./QuizEventsHeader";

/** Lets developers put a quiz together from the words and captions of any items. */
export const QuizDevTools = () => {
  const styles = useStyles(QuizDevToolsStyles);
  const navigator = useAppNavigator<typeof PAGES.DEVTOOLS.QUIZ>();
  const tag = navigator.getRouteParam("tag") ?? "";
  const { value: entity } = useLoaded(() => EntityCreator.getByTag(tag), [tag], LogTag.QUIZ);
  const [tab, setTab] = useState(QuizDevToolsTab.SEARCH);
  // Created in the initializer of the state, so that one keeper lasts as long as the page. The
  // events are loaded from it below, also just once.
  const [keeper] = useState(() => new EventsKeeper());
  const [events, setEvents] = useState(() => keeper.load());
  // Every change has to go through here, so that the screen and the keeper hold the same events.
  // Pass a new array, as React ignores an update with the same one. Deleting compares objects, so
  // of two equal questions only the pressed one goes.
  const change = (changed: readonly QuizEventType[]) => {
    setEvents(changed);
    keeper.update(changed);
  };

  return (
    <View style={styles.page}>
      <QuizEventsHeader
        events={events}
        tab={entity && tab}
        onTabSet={setTab}
        onPlay={() => new QuizStarterManager(navigator).startWithEvents(events, tag)}
      />
      <SafeAreaView edges={["left", "right", "bottom"]} style={styles.page}>
        {entity && tab === QuizDevToolsTab.SEARCH && (
          <EventsSearch entity={entity} onAddEvent={(event) => change([...events, event])} />
        )}
        {entity && tab === QuizDevToolsTab.EVENTS && (
          <EventsList
            events={events}
            onClearAll={() => change([])}
            onDelete={(event) => change(events.filter((other) => other !== event))}
          />
        )}
      </SafeAreaView>
    </View>
  );
};
