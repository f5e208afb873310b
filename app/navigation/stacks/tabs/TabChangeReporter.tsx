import { attempt } from "@/core/logging/attempt";
import { CurrentUserStore } from "@/core/stores/CurrentUserStore";
import { useNonInitialEffect } from "@/scenes/shared/hooks/useNonInitialEffect";

/** The start does without the code of the senders. */
async function report(routeName: string): Promise<void> {
  const { EventSenderFactory } = await import("../../later");
  EventSenderFactory.getRecombee().setScreen(routeName);
  EventSenderFactory.getThumbnail().setSection(routeName);
  await EventSenderFactory.getScreenViewing().send(routeName, CurrentUserStore.getState().level);
}

/** Draws nothing. The tab that the start opens with is no change. */
export const TabChangeReporter = ({ routeName = "" }: { routeName?: string }) => {
  useNonInitialEffect(
    () => void attempt("Reporting a change of tab", () => report(routeName)),
    [routeName],
  );
  return null;
};
