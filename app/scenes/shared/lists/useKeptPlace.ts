import type { FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native";

/** Browsers take the size from a page that another one covers, and with it the place in a long list. */
export function useKeptPlace<Item>() {
  const list = useRef<FlashListRef<Item>>(null);
  const place = useRef({ offset: 0, isCovered: false });
  return {
    /** For the view around the list. */
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      const { offset, isCovered } = place.current;
      place.current.isCovered = nativeEvent.layout.height === 0;
      if (isCovered && !place.current.isCovered)
        list.current?.scrollToOffset({ offset, animated: false });
    },
    listProps: {
      ref: list,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        if (!place.current.isCovered) place.current.offset = nativeEvent.contentOffset.y;
      },
    },
  };
}
