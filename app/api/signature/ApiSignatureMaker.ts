/*
 * Signs a text with HMAC-SHA256, using the secret of the manager's current key.
 */
import { hmacSha256Hex } from "@/platform/hash";
import { ApiSignatureKeysManager } from "./ApiSignatureKeysManager";

export class ApiSignatureMaker {
  getSignature(text: string): string {
    return hmacSha256Hex(ApiSignatureKeysManager.getInstance().getSecret() ?? "", text);
  }
}
