import { secureConfig } from "@/platform/secureConfig";
import { APP_CONFIG } from "./APP_CONFIG";

/** How learners can contact the operator of the service. */
export const contacts = {
  supportEmail: (): string => secureConfig.get("SUPPORT_EMAIL"),
  website: (): string => `${APP_CONFIG.api.protocol}${APP_CONFIG.web_domains[0] ?? ""}`,
};
