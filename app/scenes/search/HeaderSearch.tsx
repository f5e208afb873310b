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

/** The keyboard comes when the page has settled. */
const PAUSE = 200;

/** While the page is in front, the learner can type at once. */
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

  // A press on the tab of the page in front leads back to the field, which is the top here.
  useScrollToTop(useRef({ scrollToTop: () => setIsTyping(true) }));

  const change = (typed: string) => {
    setText(typed);
    onUpdate(typed);
    // In browsers the button that clears the field takes the focus.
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
