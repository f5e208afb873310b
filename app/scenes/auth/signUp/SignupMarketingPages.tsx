/*
 * Asks three marketing questions: the reason for learning, the learner's age and how they heard
 * about the app. The answers are fixed lists, and one shared function turns them into cards for
 * the question component. On an answer, a page stores the server's ID in the auth manager and
 * reports the translated title to analytics. The pages keep no state and don't depend on each
 * other, so their order is up to the parent.
 */
import type { FunctionComponent } from "react";
import { AuthManager } from "@/auth/AuthManager";
import { reportAnswer } from "@/auth/signUp/reportAnswer";
import { CardIconPosition } from "@/core/ui/cards/Card";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgAppStore } from "@/core/ui/icons/QVSvgAppStore";
import { QVSvgBriefcase } from "@/core/ui/icons/QVSvgBriefcase";
import { QVSvgChatBubble } from "@/core/ui/icons/QVSvgChatBubble";
import { QVSvgCulture } from "@/core/ui/icons/QVSvgCulture";
import { QVSvgDots } from "@/core/ui/icons/QVSvgDots";
import { QVSvgMegaphone } from "@/core/ui/icons/QVSvgMegaphone";
import { QVSvgNewspaper } from "@/core/ui/icons/QVSvgNewspaper";
import { QVSvgSchool } from "@/core/ui/icons/QVSvgSchool";
import { QVSvgShare } from "@/core/ui/icons/QVSvgShare";
import { QVSvgTravel } from "@/core/ui/icons/QVSvgTravel";
import { QVSvgVideoSite } from "@/core/ui/icons/QVSvgVideoSite";
import { QVSvgWebSearch } from "@/core/ui/icons/QVSvgWebSearch";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { SignupPromotionType } from "./SignupPromotion";
import { SignupQuestion } from "./SignupQuestion";

interface MarketingAnswer {
  /** The server's ID of the answer. */
  id: string;
  /**
   * Passes through `_` for the card and the report. Age ranges such as "18 - 24" are plain
   * strings, without `uiText`.
   */
  title: string;
  /**
   * An answer without an icon gets a centered title.
   */
  Icon?: FunctionComponent<IconProps>;
}

/**
 * The cards follow the order of the list. Rewording a title changes the card and the reported text
 * but not the stored answer, which is the ID. An ID must stay with its meaning, or the server
 * would record a different reason.
 */
const REASONS: MarketingAnswer[] = [
  { id: "249a8b44-69da-4602-abb4-b7eec686b534", title: uiText("School"), Icon: QVSvgSchool },
  {
    id: "263c9a32-66de-454f-a350-b135eb04849e",
    title: uiText("Job opportunities"),
    Icon: QVSvgBriefcase,
  },
  { id: "c5115ff1-cafb-4dd2-9725-4185746025cb", title: uiText("Travel"), Icon: QVSvgTravel },
  {
    id: "242ee57c-415c-4e81-aa4a-7ad7658bf986",
    title: uiText("Family & Friends"),
    Icon: QVSvgChatBubble,
  },
  { id: "47a5349d-6d69-465e-9ba5-f9cd8523a53c", title: uiText("Culture"), Icon: QVSvgCulture },
  { id: "ca3a997e-109f-48d4-bd76-0d88f6afbf2a", title: uiText("Other"), Icon: QVSvgDots },
];

/**
 * None of the ages has an icon, so the whole list has centered titles.
 */
const AGES: MarketingAnswer[] = [
  { id: "3e488987-d49f-4bce-a8f8-fa045b35b988", title: uiText("Under 18") },
  { id: "537eb340-e636-4dc7-ab6e-a9a60c2b3d0c", title: "18 - 24" },
  { id: "688c3bc4-f6f4-4577-b789-f9327281837a", title: "25 - 34" },
  { id: "35d9d041-e143-42a0-9e36-303a72491d2e", title: "35 - 44" },
  { id: "634d52e2-ffb0-4d97-9217-c5dd26a15892", title: "45 - 54" },
  { id: "241f0fc5-dfa9-42b5-8a51-7561b7207632", title: "55 - 64" },
  { id: "ffb76dcd-66a0-46e9-ae7a-58ab5bb75350", title: uiText("Above 65") },
];

/**
 * "Other" has its own ID here, different from the one among the reasons, so the IDs can't be
 * swapped between the lists.
 */
const SOURCES: MarketingAnswer[] = [
  {
    id: "ef7cfc36-2667-4091-bc6e-d8e87e8a46a7",
    title: uiText("News, article, or blog"),
    Icon: QVSvgNewspaper,
  },
  {
    id: "3e90e0f1-1406-4344-8ac6-e0af2dcc6689",
    title: uiText("Web search"),
    Icon: QVSvgWebSearch,
  },
  {
    id: "73808478-95f0-4bba-9af8-eb875c3d55fa",
    title: uiText("Online ads"),
    Icon: QVSvgMegaphone,
  },
  { id: "b8c57f2a-d2b9-4bc0-8c75-cf0b6ba63815", title: uiText("Youtube"), Icon: QVSvgVideoSite },
  { id: "57d10ee9-8d26-49d2-86dc-61b2ba0b458d", title: uiText("App store"), Icon: QVSvgAppStore },
  { id: "46c2a684-7043-4b03-885c-96efe5418dab", title: uiText("Social media"), Icon: QVSvgShare },
  {
    id: "8848cad6-6094-44e2-8968-2b1e19c70a94",
    title: uiText("Friends or family"),
    Icon: QVSvgChatBubble,
  },
  { id: "719730de-23c9-4dac-8874-f86477463dae", title: uiText("Other"), Icon: QVSvgDots },
];

/**
 * Serves all three lists. `centeredTitle` and `icon` both depend on `Icon`: "School" gets an icon
 * on the right and a title that isn't centered, while "25 - 34" gets a centered title and an
 * undefined icon.
 */
const cardOf = ({ id, title, Icon }: MarketingAnswer) => ({
  key: id,
  value: _(title),
  centeredTitle: !Icon,
  icon: Icon && <Icon size={28} />,
  iconPosition: CardIconPosition.RIGHT,
});

interface MarketingPageProps {
  onComplete: () => void;
}

/**
 * Passes no promotion, unlike the other two questions.
 */
export const SignupMarketingReasonPage = ({ onComplete }: MarketingPageProps) => (
  <SignupQuestion
    title={_("Why are you learning a language?")}
    answers={REASONS}
    cardOf={cardOf}
    onAnswer={({ id, title }) => {
      AuthManager.getInstance().setMarketingReason(id);
      reportAnswer({ "Reason for Learning": _(title) });
    }}
    onComplete={onComplete}
  />
);

/**
 * The report has a second argument here: an event name with its own properties. For the answer "25
 * - 34", the first argument is { Age: "25 - 34" } and the event carries { age: "25 - 34" },
 * provided that `_` leaves the range as it is.
 */
export const SignupMarketingAgePage = ({ onComplete }: MarketingPageProps) => (
  <SignupQuestion
    title={_("How old are you?")}
    answers={AGES}
    cardOf={cardOf}
    onAnswer={({ id, title }) => {
      AuthManager.getInstance().setMarketingAge(id);
      reportAnswer({ Age: _(title) }, ["Select Age", { age: _(title) }]);
    }}
    promotion={SignupPromotionType.AGE}
    onComplete={onComplete}
  />
);

export const SignupMarketingSourcePage = ({ onComplete }: MarketingPageProps) => (
  <SignupQuestion
    title={_("How did you hear about us?")}
    answers={SOURCES}
    cardOf={cardOf}
    onAnswer={({ id, title }) => {
      // Stores the ID before the report, as the other pages do, so the stored answer doesn't
      // depend on the report.
      AuthManager.getInstance().setMarketingSource(id);
      reportAnswer({ Source: _(title) }, ["How did you hear about us", { source: _(title) }]);
    }}
    promotion={SignupPromotionType.THANKS}
    onComplete={onComplete}
  />
);
