/** A text that can be pressed is no stop for the keyboard by itself. */
export const linkTo = (onPress: () => void) => ({
  role: "link" as const,
  tabIndex: 0 as const,
  onPress,
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === "Enter") onPress();
  },
});
