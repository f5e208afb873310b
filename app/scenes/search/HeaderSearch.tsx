import { useIsFocused, useScrollToTop } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { QVTextField } from "@/core/ui/fields/QVTextField";
import {
  HeaderBackButton,
  NavigationHeaderCore,
  NavigationHeaderStyles,
} from "@/core/ui/headers/NavigationHeader";
import { useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";

/** In milliseconds. The field gets the focus after this time, when the page has appeared. */
const PAUSE = 200;

/** The search field. It gets the focus whenever its page comes to the front. */
export const HeaderSearch = ({ onUpdate }: { onUpdate: (text: string) => void }) => {
  const styles = useStyles(NavigationHeaderStyles);
  const { colors } = useTheme();
  const isInFront = useIsFocused();
  const [text, setText] = useState("");
  const [isTyping, setIsTyping] = useState(true);

  useEffect(() => {
    const timer = timers.after(PAUSE, () => setIsTyping(isInFront));
    return () => timers.cancel(timer);
  }, [isInFront]);

  // Pressing the current tab again usually scrolls to the top. Here, it moves the focus to the
  // search field.
  useScrollToTop(useRef({ scrollToTop: () => setIsTyping(true) }));

  const change = (typed: string) => {
    setText(typed);
    onUpdate(typed);
    // In browsers, the button that clears the field takes the focus, so move it back to the field.
    setIsTyping(true);
  };

  return (
    <NavigationHeaderCore useSafeArea={false}>
      <HeaderBackButton disabled={!isTyping} onPress={() => setIsTyping(false)} />
      <View style={styles.searchCenterContainer}>
        <QVTextField
          value={text}
          action={change}
          removeButton
          placeholder={_("Search")}
          returnKeyType="search"
          selectionColor={colors.primary}
          isFocused={isTyping}
          onFocusChanged={setIsTyping}
          variantStyleWrapper={styles.searchWrapper}
          variantStyle={{ flex: 1, paddingLeft: 12 }}
          variantStyleTextField={styles.searchField}
          variantStyleClearIcon={styles.searchClearIcon}
        />
      </View>
    </NavigationHeaderCore>
  );
};
