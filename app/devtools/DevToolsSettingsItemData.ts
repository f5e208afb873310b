import type { DevToolSettingItemKind } from "@/core/shared/DevToolSettingItemKind";

interface Named {
  /** Also the row's key: no two rows of a window share one. */
  title: string;
  /** Help, shown when it is asked for. */
  description?: string;
}

interface Toggler {
  kind?: DevToolSettingItemKind.TOGGLER;
  enabled?: boolean;
  onChange?: (isEnabled: boolean) => void;
}

interface Link {
  kind: DevToolSettingItemKind.LINK;
  /** Whether it can be pressed. */
  enabled?: boolean;
  onChange?: (isPressed: true) => void;
}

interface PlainText {
  kind: DevToolSettingItemKind.TEXT;
  value?: string;
}

interface TextField {
  kind: DevToolSettingItemKind.TEXTFIELD;
  /** What the field holds at first. */
  value?: string;
  onChange?: (submitted: string) => void;
}

/** A row of a developer settings window. */
export type DevToolsSettingsItemData = Named & (Toggler | Link | PlainText | TextField);
