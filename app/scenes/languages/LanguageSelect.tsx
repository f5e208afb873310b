/*
 * Lets the learner pick a level for one language, either to add the language or to change its
 * level. The choice stays in local state while the learner taps around, and reaches the parent
 * only when the button at the bottom is pressed. Whether `level` was passed decides between the
 * two cases: it sets the preselected row, the button's text and the point from which a change is
 * measured.
 */
import { useState } from "react";
import { ScrollView, Text, View } from "react-native";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { QVSvgRadioCheck } from "@/core/ui/icons/QVSvgRadioCheck";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { QVSvgLevel } from "@/scenes/shared/icons/QVSvgLevel";
import { LanguagesListStyles } from "./LanguagesListStyles";
import { ListItem } from "./ListItem";

interface LanguageSelectProps {
  language: Language;
  onBack: () => void;
  /**
   * Called in both cases, for a new language and for a changed level.
   */
  onAddPress: (code: string, level: number) => void;
  /** The learner's current level. Undefined if the learner is adding the language. */
  level?: number;
}

export const LanguageSelect = (props: LanguageSelectProps) => {
  const { language, level: levelUntilNow, onBack, onAddPress } = props;
  const styles = useStyles(LanguagesListStyles);
  // The prop only gives the first value; a later change of `level` doesn't move the choice while
  // this stays mounted.
  const [chosenLevel, setChosenLevel] = useState(levelUntilNow);
  // Starts out true, so the button is disabled until another level is tapped. With level 2 until
  // now, tapping 3 enables it and tapping 2 again disables it. When adding, both sides are
  // undefined at first, so a level has to be picked.
  const isUnchanged = chosenLevel === levelUntilNow;

  return (
    <View style={styles.page}>
      {/* In landscape, the visible part may end exactly below a level. Then only the scrollbar shows
      that there are more. */}
      <ScrollView alwaysBounceVertical={false} persistentScrollbar style={styles.list}>
        <ListItem
          icon={<FlagIcon code={language.active} style={styles.flag} />}
          title={language.title}
          button={
            <View style={styles.rowLink}>
              <LinkButton title={_("Change")} onPress={onBack} />
            </View>
          }
        />
        <Text role="heading" style={styles.heading}>
          {_("Select Level")}
        </Text>
        <View role="radiogroup" aria-label={_("Select Level")}>
          {DifficultyLevelManager.levels.map(({ level }, index, { length }) => {
            // The checked row gets no `onPress`, but `ListItem` still renders it as a radio button
            // because `isChecked` is defined.
            const isChecked = level === chosenLevel;
            return (
              <ListItem
                key={level}
                icon={
                  <View style={styles.iconBox}>
                    <QVSvgLevel level={level} />
                  </View>
                }
                title={_(DifficultyLevelManager.getLevelTitle(level))}
                accessory={<QVSvgRadioCheck isChecked={isChecked} style={styles.icon} />}
                isLastInList={index === length - 1}
                isChecked={isChecked}
                onPress={isChecked ? undefined : () => setChosenLevel(level)}
              />
            );
          })}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <RoundedButton
          title={levelUntilNow === undefined ? _("Add Language") : _("Save Changes")}
          disabled={isUnchanged}
          outlined={isUnchanged}
          style={styles.button}
          onPress={() => {
            // An undefined choice can only equal an undefined `level`, which disables the button
            // already. The check narrows the type to a number.
            if (chosenLevel !== undefined) onAddPress(language.code, chosenLevel);
          }}
        />
      </View>
    </View>
  );
};
