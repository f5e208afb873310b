import { push } from "@/platform/push";
import type { PushClick } from "@/platform/push/types";
import { KeysStorage } from "../config/KeysStorage";
import { NotificationPermissionManager } from "../notifications/NotificationPermissionManager";

function linkOf(click: PushClick | undefined): string | undefined {
  if (click?.url) return click.url;
  const url = click?.additionalData?.url;
  return typeof url === "string" && url !== "" ? url : undefined;
}

/** Registers the learner with the push service, and passes on links from opened notifications. */
export class OnesignalManager {
  static getInstance(): OnesignalManager {
    return instance;
  }

  init(onLink: (link: string) => void): void {
    push.start(KeysStorage.getOneSignalAppId(), (click) => {
      const link = linkOf(click);
      if (link) onLink(link);
    });
  }

  setUserId(id: number): void {
    push.logIn(String(id));
  }

  addTags(tags: Readonly<Record<string, string>>): void {
    push.addTags(tags);
  }

  /** Push notifications and the app's own reminders need the same permission. */
  async requestPermissions(): Promise<void> {
    await new NotificationPermissionManager().askOnce();
  }

  onLogout(): void {
    push.logOut();
  }
}

const instance = new OnesignalManager();
