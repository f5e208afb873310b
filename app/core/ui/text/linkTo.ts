/**
 * Props that turn a text into a link. The link has no URL, so browsers need `tabIndex` and
 * `onKeyDown` to make it work with the keyboard.
 */
export const linkTo = (onPress: () => void) => ({
  role: "link" as const,
  tabIndex: 0 as const,
  onPress,
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === "Enter") onPress();
  },
});
