import { secureConfig } from "@/platform/secureConfig";

/** How the application names itself where tokens are handed out. */
export const OAuthClient = {
  id: "lsgdmccosk",
  getSecret: () => secureConfig.get("OAUTH_CLIENT_SECRET"),
  getRedirectUri: () => secureConfig.get("OAUTH_REDIRECT_URI"),
} as const;
