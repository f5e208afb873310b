/*
 * Connects the details page with the database, the stores, the player and the quiz. The item from
 * the pressed card is shown at once and replaced when the details have been loaded. These are
 * combined with progress, connection and download state into a `situation`, from which both the
 * buttons and the reasons to refuse a press are derived. An accepted press runs the matching
 * action in `open`.
 */
import { useEffect, useState } from "react";
import { useStore } from "zustand";
import { alertOnError, inBackground } from "@/api/inBackground";
import { QVAlert } from "@/api/QVAlert";
import {
  DetailsButtonType,
  getDetailsButtons,
  getRefusal,
  loadDetails,
} from "@/content/details/detailsButtons";
import { getPressed } from "@/content/details/pressedItem";
import { DevTools } from "@/core/developer/DevTools";
import { PAGES } from "@/core/routes/PAGES";
import type { ParamsOf } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { WatchingStore } from "@/core/stores/reloadFlags";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { PlayerStarterManager } from "@/player/PlayerStarterManager";
import { QuizStarterManager } from "@/quiz/QuizStarterManager";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { useEntityProgress } from "@/scenes/shared/progress/useEntityProgress";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { ContentDetailedPage } from "./ContentDetailedPage";

type DetailsParams = ParamsOf<typeof PAGES.CONTENT.INDEX>;

/**
 * In milliseconds. The opened item is reported after this time, because a request would slow down
 * the opening of the page.
 */
const EVENT_DELAY = 500;

/** The details page of a video, audio or word list. */
export const ContentDetails = () => {
  const params = useAppNavigator<typeof PAGES.CONTENT.INDEX>().getRouteParams();
  // The hooks of `Details` need a tag, so they are in a component of their own that is only
  // rendered if there are parameters.
  return params ? <Details {...params} /> : null;
};

/**
 * Closes the page if the item doesn't exist: a list may still show an item that editors have
 * removed.
 */
const useWayOut = (isGone: boolean) => {
  const navigator = useAppNavigator();
  useEffect(() => {
    if (!isGone) return;
    QVAlert.show(_("Sorry, but this content is not available right now."));
    navigator.back();
  }, [isGone, navigator]);
};

const Details = ({ tag, layout, options }: DetailsParams) => {
  const navigator = useAppNavigator();
  const progress = useEntityProgress(tag);
  const counts = useStore(SystemFlashcardsStore, ({ data }) => data);
  // The details are loaded again when this changes: an item only counts as watched some time after
  // playback has started.
  const watchings = useStore(WatchingStore, ({ sections }) => sections.watched);
  // A change in any of these three values loads the details again, for example when the learner
  // comes back from a quiz with new progress.
  const { value, isLoading, failure, reload } = useLoaded(
    () => loadDetails(tag),
    [progress, counts, watchings],
    LogTag.EXPLORE,
  );
  const isConnected = useStore(ConnectionStore, ({ connected }) => connected);
  const downloads = useStore(DownloadStateStore, ({ data }) => data);
  // Depends on the tag alone, so loading the details again doesn't report the item a second time.
  useEffect(() => {
    timers.after(EVENT_DELAY, () => inBackground(EventSenderFactory.getRecombee().send(tag)));
  }, [tag]);

  // Read once, on the first render, so that the page keeps its item if another card is pressed
  // later.
  const [pressed] = useState(() => getPressed(tag));
  // Until the first load succeeds, `watched` is undefined, and so is `situation`. The page then
  // has a poster and a title, but no buttons.
  const { entity, watched } = value ?? { entity: pressed };
  // A missing entity alone isn't enough: it's also missing while loading if no pressed item is
  // known, and after a failed read. Only a finished load without an entity proves that the item is
  // gone.
  useWayOut(value !== undefined && !entity);
  // An item without an entry in the download store counts as not downloaded.
  const situation = entity &&
    watched && {
      entity,
      watched,
      progress: progress.getStatus(),
      isConnected,
      isDownloaded: Boolean(downloads[entity.getTag()]?.downloaded),
    };

  const play = (isLesson: boolean) => {
    // Ignores a press that arrives when another page is already in front, so that the player isn't
    // started twice.
    if (!navigator.isInFront()) return;
    const starter = new PlayerStarterManager(
      navigator.setAnchor(),
      isLesson ? { ...options, isUseLesson: true } : options,
    );
    inBackground(starter.start(tag), [LogTag.PLAYER]);
  };
  // Reads the item again instead of using the one on the page. If this read fails, the promise
  // rejects and `alertOnError` tells the learner.
  const startQuiz = async () => {
    const current = await EntityCreator.getByTag(tag);
    // Checked after the read, because the learner may have left the page while it was running.
    if (!current || !navigator.isInFront()) return;
    await new QuizStarterManager(navigator.setAnchor(), options).startWithEntity(current);
  };
  // The record must have an entry for each button type, so a new type doesn't compile until it has
  // an action here.
  const open: Record<DetailsButtonType, () => void> = {
    [DetailsButtonType.PLAY]: () => play(false),
    [DetailsButtonType.LESSON]: () => play(true),
    [DetailsButtonType.QUIZ]: () => void alertOnError(startQuiz(), [LogTag.QUIZ]),
    [DetailsButtonType.DIALOGUE]: () => void navigator.go(PAGES.IN_BETWEEN.STACK, { tag }),
  };
  // Disabled buttons can be pressed too, and then show the reason for the refusal.
  const press = (type: DetailsButtonType) => {
    const refusal = situation && getRefusal(type, situation);
    if (refusal) QVAlert.show(refusal);
    else open[type]();
  };

  // A known item is enough to show the page, even while its details are loading. The failure
  // message needs `value` to be undefined: if a later reload fails, the learner keeps the details
  // that are already there.
  return (
    <ContentDetailedPage
      entity={entity}
      isLoading={isLoading && !entity}
      isComplete={value !== undefined}
      layout={layout}
      buttons={situation ? getDetailsButtons(situation) : []}
      message={
        !value && failure !== undefined && <FailureMessage failure={failure} reload={reload} />
      }
      onButtonPress={press}
      onPosterPress={() => play(false)}
      onRatePress={() => navigator.go(PAGES.CONTENT.RATE, { tag })}
      onAddToPress={() => navigator.go(PAGES.CONTENT.ADD_TO_PLAYLIST, { tag })}
      onDeveloperPress={
        DevTools.getCurrent() && (() => navigator.setAnchor().go(PAGES.DEVTOOLS.QUIZ, { tag }))
      }
      // Closes the whole stack, because a quiz that was just started may open in the meantime.
      onClose={() => navigator.closeStack()}
    />
  );
};
