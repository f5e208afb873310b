import { DEFAULT_LANGUAGE_ACTIVE, DEFAULT_LANGUAGE_LOCALE } from "../shared/constants";
import { STORAGE_KEYS } from "../storage/STORAGE_KEYS";
import { StorageFactory } from "../storage/StorageFactory";

/** Code of the current language pair, for reports. */
export const currentLanguageCode = (): string =>
  StorageFactory.getDefault().getString(
    STORAGE_KEYS.LANGUAGE.CURRENT_CODE,
    `${DEFAULT_LANGUAGE_ACTIVE}-${DEFAULT_LANGUAGE_LOCALE}`,
  );
