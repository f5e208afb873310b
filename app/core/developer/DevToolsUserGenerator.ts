import { secureConfig } from "@/platform/secureConfig";
import { StringHelper } from "../helpers/StringHelper";

/** Generates the email address and password of a test account from the build's settings. */
export class DevToolsUserGenerator {
  getEmail(): string {
    const template = secureConfig.get("DEVELOPER_EMAIL_TEMPLATE");
    return StringHelper.format(template, StringHelper.randomToken(7));
  }

  getPassword(): string {
    return secureConfig.get("DEVELOPER_PASSWORD");
  }
}
