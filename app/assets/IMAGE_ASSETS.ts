import bgUserCircle from "./images/background/user-over-circle.png";
import flagDe from "./images/flags/de.png";
import flagEn from "./images/flags/en.png";
import flagEs from "./images/flags/es.png";
import flagFr from "./images/flags/fr.png";
import flagIt from "./images/flags/it.png";
import flagJa from "./images/flags/ja.png";
import flagKo from "./images/flags/ko.png";
import flagPt from "./images/flags/pt.png";
import flagRu from "./images/flags/ru.png";
import flagZh from "./images/flags/zh.png";
import icoCoins from "./images/icons/coins.png";
import icoEmail from "./images/icons/email.png";
import icoIce from "./images/icons/ice.png";
import icoLock from "./images/icons/lock.png";
import icoNoFeaturedWords from "./images/icons/no-featured-words.png";
import icoProgressCompleted from "./images/icons/progress-completed.png";
import icoProgressRun from "./images/icons/progress-run.png";
import icoSearchScreen from "./images/icons/search-screen-icon.png";
import icoSmileNegative from "./images/icons/smile-negative.png";
import icoSmilePositive from "./images/icons/smile-positive.png";
import icoStar from "./images/icons/star.png";
import icoXcircleWithShadow from "./images/icons/x-circle-with-shadow.png";
import splashLogo from "./images/logos/logo-splash-screen.png";
import splashLogoDark from "./images/logos/logo-splash-screen-darkmode.png";
import primaryLogo from "./images/logos/primaryLogo.png";
import primaryLogoDark from "./images/logos/primaryLogo_dark.png";
import playerTumble from "./images/player/tumble-player-icon.png";
import signupAtt from "./images/signup/att.png";
import signupAfterword1 from "./images/signup/aw_1.png";
import signupAfterword2 from "./images/signup/aw_2.png";
import signupAfterword3 from "./images/signup/aw_3.png";
import signupGenreBusiness from "./images/signup/genres/business.png";
import signupGenreEverydayLife from "./images/signup/genres/everyday-life.png";
import signupGenreFood from "./images/signup/genres/food-and-cuisine.png";
import signupGenreHealth from "./images/signup/genres/health-and-lifestyle.png";
import signupGenreKids from "./images/signup/genres/kids.png";
import signupGenreTrailer from "./images/signup/genres/movie-trailer.png";
import signupGenreMusicVideos from "./images/signup/genres/music-videos.png";
import signupGenrePolitics from "./images/signup/genres/politics-and-society.png";
import signupGenreArts from "./images/signup/genres/popular-culture.png";
import signupGenreScience from "./images/signup/genres/science-and-tech.png";
import signupGenreShows from "./images/signup/genres/shows.png";
import signupGenreCulture from "./images/signup/genres/traditional-culture.png";
import signupNotifications from "./images/signup/notifications.png";
import welcomeMainDark from "./images/welcome/dark/main.png";
import welcomeMain from "./images/welcome/light/main.png";

/** The pictures that the app shows, as sources for image views. */
export const IMAGE_ASSETS = {
  SPLASH_LOGO: splashLogo,
  SPLASH_LOGO_DARK: splashLogoDark,
  PRIMARY_LOGO: primaryLogo,
  PRIMARY_LOGO_DARK: primaryLogoDark,
  WELCOME_MAIN: welcomeMain,
  WELCOME_MAIN_DARK: welcomeMainDark,
  WELCOME_IMAGE: signupAfterword1,
  ICO_EMAIL: icoEmail,
  ICO_LOCK: icoLock,
  ICO_XCIRCLE_WITH_SHADOW: icoXcircleWithShadow,
  FLAG_ZH: flagZh,
  FLAG_ES: flagEs,
  FLAG_EN: flagEn,
  FLAG_FR: flagFr,
  FLAG_DE: flagDe,
  FLAG_JA: flagJa,
  FLAG_KO: flagKo,
  FLAG_PT: flagPt,
  FLAG_IT: flagIt,
  FLAG_RU: flagRu,
  SIGNUP_GENRE_EVERYDAY_LIFE: signupGenreEverydayLife,
  SIGNUP_GENRE_MUSIC_VIDEOS: signupGenreMusicVideos,
  SIGNUP_GENRE_ARTS: signupGenreArts,
  SIGNUP_GENRE_TRAILER: signupGenreTrailer,
  SIGNUP_GENRE_SHOWS: signupGenreShows,
  SIGNUP_GENRE_BUSINESS: signupGenreBusiness,
  SIGNUP_GENRE_FOOD: signupGenreFood,
  SIGNUP_GENRE_KIDS: signupGenreKids,
  SIGNUP_GENRE_CULTURE: signupGenreCulture,
  SIGNUP_GENRE_HEALTH: signupGenreHealth,
  SIGNUP_GENRE_POLITICS: signupGenrePolitics,
  SIGNUP_GENRE_SCIENCE: signupGenreScience,
  SIGNUP_NOTIFICATIONS: signupNotifications,
  SIGNUP_ATT: signupAtt,
  SIGNUP_AFTERWORD_1: signupAfterword1,
  SIGNUP_AFTERWORD_2: signupAfterword2,
  SIGNUP_AFTERWORD_3: signupAfterword3,
  BG_USER_CIRCLE: bgUserCircle,
  ICO_SEARCH_SCREEN: icoSearchScreen,
  ICO_NO_FEATURED_WORDS: icoNoFeaturedWords,
  ICO_PROGRESS_COMPLETED: icoProgressCompleted,
  ICO_PROGRESS_RUN: icoProgressRun,
  ICO_COINS: icoCoins,
  ICO_ICE: icoIce,
  PLAYER_TUMBLE: playerTumble,
  ICO_SMILE_POSITIVE: icoSmilePositive,
  ICO_SMILE_NEGATIVE: icoSmileNegative,
  ICO_STAR: icoStar,
};
