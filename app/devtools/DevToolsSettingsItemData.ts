import type { DevToolSettingItemKind } from "@/core/shared/DevToolSettingItemKind";

interface Named {
  /** Must be unique in its window, because it is also the row's key. */
  title: string;
  /** Help text, shown on request. */
  description?: string;
}

interface Toggler {
  kind?: DevToolSettingItemKind.TOGGLER;
  enabled?: boolean;
  onChange?: (isEnabled: boolean) => void;
}

interface Link {
  kind: DevToolSettingItemKind.LINK;
  enabled?: boolean;
  onChange?: (isPressed: true) => void;
}

interface PlainText {
  kind: DevToolSettingItemKind.TEXT;
  value?: string;
}

interface TextField {
  kind: DevToolSettingItemKind.TEXTFIELD;
  /** Initial text of the field. */
  value?: string;
  onChange?: (submitted: string) => void;
}

/** A row of a developer settings window. */
export type DevToolsSettingsItemData = Named & (Toggler | Link | PlainText | TextField);
