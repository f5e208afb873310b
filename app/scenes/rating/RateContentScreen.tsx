import { useState } from "react";
import { ScrollView, TextInput, View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { QVAlert } from "@/api/QVAlert";
import type { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { RatingStore } from "@/core/stores/RatingStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { DialogPage } from "@/scenes/shared/overlay/Dialog";
import { ContentRatingManager } from "@/sync/ratings/ContentRatingManager";
import { Ratings } from "./Ratings";

/** Lets the learner rate an item with stars, and write a comment for the editors. */
export const RateContentScreen = () => {
  const navigator = useAppNavigator<typeof PAGES.CONTENT.RATE>();
  const tag = navigator.getRouteParam("tag") ?? "";
  const { unsent, setUnsent } = RatingStore.getState();
  const loadRating = async () =>
    unsent[tag] ?? (await new ContentRatingManager().getEntityRating(tag));
  const { value, isLoading } = useLoaded(loadRating, [tag], LogTag.EXPLORE);

  const send = async (stars: number, comment: string) => {
    try {
      await new ContentRatingManager().rate(tag, stars, comment);
      setUnsent(tag);
    } catch (error) {
      setUnsent(tag, { rated: stars, comment });
      const reason = new ErrorManager(error).log([LogTag.API]).getMessage(true);
      QVAlert.show(reason || DefaultMessages.unknownError());
    }
    navigator.back();
  };

  if (isLoading) return null;
  return (
    <RatingForm
      rated={value?.rated ?? 0}
      commented={value?.comment ?? ""}
      onSend={send}
      onClose={() => navigator.back()}
    />
  );
};

interface RatingFormProps {
  rated: number;
  commented: string;
  onSend: (stars: number, comment: string) => Promise<void>;
  onClose: () => void;
}

const RatingForm = ({ rated, commented, onSend, onClose }: RatingFormProps) => {
  const styles = useStyles(RatingFormStyles);
  const { colors } = useTheme();
  const [stars, setStars] = useState(rated);
  const [comment, setComment] = useState(commented);
  const [isSending, setIsSending] = useState(false);
  const placeholder = _(
    "Comments (Optional). Your comments will be read by Qolvera editors to improve the content on Qolvera.",
  );
  const send = () => {
    setIsSending(true);
    void onSend(stars, comment);
  };

  return (
    <DialogPage name={_("Rate This Content")}>
      <NavigationHeader
        title={_("Rate This Content")}
        leftButton={{ title: _("Close"), onPress: onClose }}
        rightButton={{ title: _("Send"), onPress: send, disabled: stars === 0 }}
        showLine
      />
      <KeyboardAvoider>
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled">
          <View style={styles.band}>
            <Ratings current={stars} onRated={setStars} />
          </View>
          <TextInput
            multiline
            value={comment}
            onChangeText={setComment}
            placeholder={placeholder}
            placeholderTextColor={colors.textSecondary}
            aria-label={placeholder}
            style={styles.comment}
          />
        </ScrollView>
      </KeyboardAvoider>
      {isSending && <QVLoader />}
    </DialogPage>
  );
};

const RatingFormStyles = createStyleSheet(({ colors }) => ({
  band: {
    height: { S_0: 100, L_744: 160, XXL_1024: 200 },
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  comment: {
    minHeight: { S_0: 400, L_744: 800, XXL_1024: 1200 },
    margin: 20,
    marginTop: 14,
    color: colors.text,
    fontSize: { S_0: 16, XXL_1024: 20 },
    textAlignVertical: "top",
    outlineWidth: 0,
    outlineStyle: "solid",
  },
}));
