import { buildFacts } from "@/platform/build";
import { secureConfig } from "@/platform/secureConfig";

export const APP_DOMAIN_PRODUCTION = 0;
export const APP_DOMAIN_DEMO_2 = 1;
export const APP_DOMAIN_DEMO_1 = 2;

/** Times are in milliseconds, unless a comment says seconds. */
export const APP_CONFIG = {
  app: {
    /** Version of the databases to download: when they were created, in seconds since 1970. */
    database_version: 1753013448,
    get devTools(): boolean {
      return buildFacts.isDeveloperMode;
    },
    /** The server that this build uses: one of the `APP_DOMAIN_` constants. */
    get domain(): number {
      return Number(secureConfig.get("API_SERVER_CHOICE"));
    },
    password_length: 6,
    list: { carousel_page_iphone: 8, carousel_page_ipad: 12 },
    limits: { cell_touch_delay: 350, expandable_text: 115 },
    quiz: {
      recognition: { minimum_coincidence_latin: 0.7, minimum_coincidence_hieroglyph: 0.4 },
    },
    sync: {
      foreground: 5000,
      /** Seconds. */
      recombee: 300,
      logoutTimeout: 6000,
    },
    events: { batch_size: 20 },
  },
  /** Hosts whose links open the app. Links that the app creates use the first one. */
  get web_domains(): string[] {
    return secureConfig.get("WEB_DOMAINS").split("||").filter(Boolean);
  },
  api: {
    revision: "313100",
    get domain_production(): string {
      return secureConfig.get("API_DOMAIN_PRODUCTION");
    },
    get domain_demo_2(): string {
      return secureConfig.get("API_DOMAIN_DEMO_2");
    },
    get domain_demo_1(): string {
      return secureConfig.get("API_DOMAIN_DEMO_1");
    },
    get protocol(): string {
      return secureConfig.get("API_PROTOCOL") || "https://";
    },
  },
} as const;
