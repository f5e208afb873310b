import { ofServer } from "@/core/config/serverChoice";
import { secureConfig } from "@/platform/secureConfig";

/** The keys that sign requests. Their ids travel, their secrets never do. */
export const ApiKeyProtectionConfig = {
  /** In the order in which they are tried. */
  keyIds: ["this", "static", "if"],

  getSecret(keyId: string): string {
    const prefix = ofServer({ production: "SIGNATURE_KEY_PROD", demo: "SIGNATURE_KEY_DEMO" });
    return secureConfig.get(`${prefix}_${keyId.toUpperCase()}`);
  },
} as const;
