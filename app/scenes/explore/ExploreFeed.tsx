/*
 * Draws the Explore page as a vertical feed of sections that grows in steps. Pressing an item
 * fills the player's queue from the feed, and "see all" opens the full list of a section. Both
 * callbacks are kept stable, since the memoized sections would otherwise re-render whenever the
 * feed does.
 */
import { useScrollToTop } from "@react-navigation/native";
import { memo, useRef } from "react";
import { ScrollView } from "react-native";
import type { ExploreSectionData } from "@/catalogue/explore/ExploreSectionData";
import { EntityListQueueManager } from "@/catalogue/queue/EntityListQueueManager";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { DeviceInfo } from "@/core/config/DeviceInfo";
import { PAGES } from "@/core/routes/PAGES";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { ExploreSkeleton } from "@/scenes/shared/lists/ExploreSkeleton";
import { Section } from "@/scenes/shared/lists/Section";
import { useGrowingList } from "@/scenes/shared/lists/useGrowingList";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";

const { carousel_page_iphone, carousel_page_ipad } = APP_CONFIG.app.list;

const SECTIONS_AT_ONCE = 5;
/** Topics and formats with at least this many items have a page of their own. */
const GENRE_PAGE_FROM = 5;

interface ExploreFeedProps {
  sections: readonly ExploreSectionData[];
  /** True while more sections are loading. */
  isLoading: boolean;
}

export const ExploreFeed = ({ sections, isLoading }: ExploreFeedProps) => {
  const navigator = useAppNavigator();
  const feed = useRef<ScrollView>(null);
  // Lets a press on the tab that is already open scroll the feed back to the top.
  useScrollToTop(feed);
  // Only the shown part is rendered, while fillQueue below works on all sections.
  const { shown, scrolling } = useGrowingList(sections, { step: SECTIONS_AT_ONCE });

  /** Makes the player continue with the next video or audio on this page. */
  const fillQueue = useStableCallback(() => {
    // Joins the entities of all sections in page order, including sections not shown yet, so
    // playback can go on past the last one drawn.
    new EntityListQueueManager().prepareListQueueManager(
      sections.flatMap(({ entities }) => entities),
    );
  });

  const seeAll = useStableCallback(({ type, title, value }: ExploreSectionData) => {
    // Compared with undefined rather than tested for truth, so an id of 0 would still count as a
    // topic or format. Without a value the list page is opened by type and title alone.
    const object = value === undefined ? undefined : { id: value, name: title };
    void navigator.go(PAGES.EXPLORE.LIST, { type, title, object });
  });

  return (
    <ScrollView {...scrolling} ref={feed} showsVerticalScrollIndicator={false}>
      {shown.map((section) => (
        <FeedSection
          key={section.key}
          section={section}
          onSeeAll={seeAll}
          onCellPressed={fillQueue}
        />
      ))}
      {isLoading && (
        <DelayRender>
          <ExploreSkeleton />
        </DelayRender>
      )}
    </ScrollView>
  );
};

interface FeedSectionProps {
  section: ExploreSectionData;
  onSeeAll: (section: ExploreSectionData) => void;
  onCellPressed: () => void;
}

/** Memoized, so that it doesn't re-render when more sections are added below it. */
const FeedSection = memo(({ section, onSeeAll, onCellPressed }: FeedSectionProps) => {
  // itemsCount is kept apart from entities: the count decides whether there is a full page, and
  // the entities are what the carousel gets.
  const { title, value, itemsCount, entities } = section;
  const pageFrom = DeviceInfo.isTablet() ? carousel_page_ipad : carousel_page_iphone;
  // A section without a value is measured against the carousel size of the device, one with a
  // value against GENRE_PAGE_FROM. A topic with 5 items gets a page, one with 4 doesn't, on phones
  // and tablets alike.
  const hasPage = itemsCount >= (value === undefined ? pageFrom : GENRE_PAGE_FROM);
  return (
    <Section
      title={title}
      count={itemsCount}
      entities={entities}
      onSeeAll={hasPage ? () => onSeeAll(section) : undefined}
      onCellPressed={onCellPressed}
    />
  );
});
