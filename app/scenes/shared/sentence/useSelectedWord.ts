import { useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { WordType } from "@/database/words/WordType";
import type { WordTapOptions } from "@/player/lookup/WordLookupManager";

/** Resolves to true if the word should look selected until `onUnpress` is called. */
export type OnWordPress = (tap: WordTapOptions) => Promise<boolean>;

/** Makes a tapped word look selected while a tooltip shows its possible meanings. */
export function useSelectedWord(onPress: OnWordPress) {
  const [selectedWordId, setSelectedWordId] = useState<number>();

  const press = async (word: WordType, pressYCoors: number) => {
    const onUnpress = () => setSelectedWordId(undefined);
    if (await onPress({ word, pressYCoors, onUnpress })) setSelectedWordId(word.id);
  };
  return {
    selectedWordId,
    onWordPress: (word: WordType, y: number) => inBackground(press(word, y), [LogTag.PLAYER]),
  };
}
