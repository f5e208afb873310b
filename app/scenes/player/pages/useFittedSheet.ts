import { useLayoutEffect, useRef, useState } from "react";
import { type ScaledSize, useWindowDimensions } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { contentHeight, type MeasurableScrollView } from "@/scenes/shared/fitting/measuring";
import { useFitting } from "@/scenes/shared/fitting/useFitting";
import type { SentenceDisplayOptions } from "@/scenes/shared/sentence/SentenceWord";

/**
 * Makes a caption smaller until it fits in its sheet. What still doesn't fit scrolls.
 *
 * Hidden captions are fitted in advance, also after a rotation. They can only be measured while they
 * are part of the layout: use `display: "none"` only while `isFitted` is true.
 */
export function useFittedSheet({ hideWord, hidePinyin, hideTranslate }: SentenceDisplayOptions) {
  const sheet = useRef<MeasurableScrollView>(null);
  const window = useWindowDimensions();
  const settings = `${hideWord} ${hidePinyin} ${hideTranslate}`;
  const { shrinkToFit, shrinkage } = useFitting();
  const [fitted, setFitted] = useState<{ window: ScaledSize; settings: string }>();
  const isFitted = fitted?.window === window && fitted.settings === settings;

  const fitSheet = () => {
    const frame = sheet.current?.getNativeScrollRef();
    if (!frame) return;
    const { width, height } = frameOf(frame);
    if (height === 0) return;
    const isFinal = shrinkToFit(contentHeight(sheet), { width, height, settings });
    if (isFinal && !isFitted) setFitted({ window, settings });
  };
  useLayoutEffect(fitSheet);
  return { sheet, fit: fitSheet, isFitted, shrinkage };
}
