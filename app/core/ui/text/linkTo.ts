/**
 * Props that turn a text into a link. Without a URL, browsers wouldn't let it be focused with the
 * Tab key or opened with Enter.
 */
export const linkTo = (onPress: () => void) => ({
  role: "link" as const,
  tabIndex: 0 as const,
  onPress,
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === "Enter") onPress();
  },
});
