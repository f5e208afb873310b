import { secureConfig } from "@/platform/secureConfig";
import { StringHelper } from "../helpers/StringHelper";

/** Accounts for developers, who sign up all day. Both parts come from the settings of the build. */
export class DevToolsUserGenerator {
  getEmail(): string {
    const template = secureConfig.get("DEVELOPER_EMAIL_TEMPLATE");
    return StringHelper.format(template, StringHelper.randomToken(7));
  }

  getPassword(): string {
    return secureConfig.get("DEVELOPER_PASSWORD");
  }
}
