/** Browsers only follow links with an address by keyboard, and stop at no others. */
export const linkTo = (onPress: () => void) => ({
  role: "link" as const,
  tabIndex: 0 as const,
  onPress,
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === "Enter") onPress();
  },
});
