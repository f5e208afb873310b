/**
 * The code that the first page of a signed-in learner doesn't need. Browsers load it as one file,
 * usually after that page is shown. Don't `import()` any other module that uses the same code as
 * these: the bundler would move the shared code into the first page's file.
 */

export { DeepLinkingManager } from "@/content/links/DeepLinkingManager";
export { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
export { AddToFlashcardScreen } from "@/scenes/addTo/AddToFlashcardScreen";
export { AddToPlaylistScreen } from "@/scenes/addTo/AddToPlaylistScreen";
export { LoginProgressScene } from "@/scenes/auth/login/LoginProgressScene";
export { LoginScreen } from "@/scenes/auth/login/LoginScreen";
export { ForgotPasswordScreen } from "@/scenes/auth/password/ForgotPasswordScreen";
export { SignupScene } from "@/scenes/auth/signUp/SignupScene";
export { DailyGoalPage } from "@/scenes/dailyGoal/DailyGoalPage";
export { AuthDevToolFastSignup } from "@/scenes/devtools/auth/AuthDevToolFastSignup";
export { AuthDevToolsAnyLoginScreen } from "@/scenes/devtools/auth/AuthDevToolsAnyLoginScreen";
export { Gallery } from "@/scenes/devtools/gallery/Gallery";
export { FloatingLogs } from "@/scenes/devtools/log/FloatingLogs";
export { QuizDevTools } from "@/scenes/devtools/quiz/QuizDevTools";
export { QuizDevToolsMap } from "@/scenes/devtools/quiz/QuizDevToolsMap";
export { ContentListFilter } from "@/scenes/explore/ContentListFilter";
export { ExploreDataList } from "@/scenes/explore/ExploreDataList";
export { LanguagesList } from "@/scenes/languages/LanguagesList";
export { CaptionsPlayer } from "@/scenes/player/CaptionsPlayer";
export { ContentPlayer, OneTimeContentPlayer } from "@/scenes/player/ContentPlayer";
export { SubtitleSettingsScreen } from "@/scenes/player/SubtitleSettingsScreen";
export { ProfilePage } from "@/scenes/profile/ProfilePage";
export { RateContentScreen } from "@/scenes/rating/RateContentScreen";
export { DeepLinkingService } from "@/scenes/shared/links/DeepLinkingService";
export { EventSenderFactory } from "@/sync/events/EventSenderFactory";
export { AuthStack } from "./stacks/AuthStack";
export { ContentStack } from "./stacks/ContentStack";
export { CoursesStack } from "./stacks/CoursesStack";
export { DevToolsStack } from "./stacks/DevToolsStack";
export { InBetweenStack } from "./stacks/InBetweenStack";
export { loadAssets } from "./stacks/loadAssets";
export { MyContentStack } from "./stacks/MyContentStack";
export { PlayerModalStack } from "./stacks/PlayerModalStack";
export { PlayerStack } from "./stacks/PlayerStack";
export { QuizStack } from "./stacks/QuizStack";
export { SearchStack } from "./stacks/SearchStack";
export { SettingsStack } from "./stacks/SettingsStack";
export { WordLookupStack } from "./stacks/WordLookupStack";
export { BackgroundSync } from "./start/BackgroundSync";
