import { attempt } from "@/core/logging/attempt";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";

/** Loads the event senders when the tab changes, not at launch, so that the app starts faster. */
async function report(routeName: string): Promise<void> {
  const { EventSenderFactory } = await import("../../lazyModules");
  EventSenderFactory.getRecombee().setScreen(routeName);
  EventSenderFactory.getThumbnail().setSection(routeName);
  await EventSenderFactory.getScreenViewing().send(routeName, CurrentUserStore.getState().level);
}

/** Reports each change of tab, but not the first tab. Renders nothing. */
export const TabChangeReporter = ({ routeName = "" }: { routeName?: string }) => {
  useNonInitialEffect(
    () => void attempt("Reporting a change of tab", () => report(routeName)),
    [routeName],
  );
  return null;
};
