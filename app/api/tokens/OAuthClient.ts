import { secureConfig } from "@/platform/secureConfig";

/** Identifies the app when it requests tokens. */
export const OAuthClient = {
  id: "lsgdmccosk",
  getSecret: () => secureConfig.get("OAUTH_CLIENT_SECRET"),
  getRedirectUri: () => secureConfig.get("OAUTH_REDIRECT_URI"),
} as const;
