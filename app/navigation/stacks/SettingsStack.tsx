import { PAGES } from "@/core/routes/PAGES";
import { placeholderStack } from "./placeholder/placeholderStack";

export const SettingsStack = placeholderStack([PAGES.SETTINGS.INDEX, PAGES.SETTINGS.LANGUAGE]);
