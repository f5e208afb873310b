import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { useEffect, useEffectEvent } from "react";
import { Pressable, Text } from "react-native";
import { DateManager } from "../../helpers/DateManager";
import { useStyles } from "../theme";
import type { TimeFieldProps } from "./TimeFieldProps";
import { TimeFieldStyles } from "./TimeFieldStyles";

/** Shows the time. Pressing it opens the system's time picker. */
export const TimeField = ({ value, onChange, label, isOpenAtOnce }: TimeFieldProps) => {
  const styles = useStyles(TimeFieldStyles);
  const time = new DateManager().convertDateToTimeString(value);
  const open = () =>
    DateTimePickerAndroid.open({
      mode: "time",
      value,
      // Closing the picker without a choice confirms the time that the field shows.
      onDismiss: () => onChange(value),
      onValueChange: (_event, chosen) => onChange(chosen),
    });
  const openAtOnce = useEffectEvent(open);
  useEffect(() => {
    if (isOpenAtOnce) openAtOnce();
  }, [isOpenAtOnce]);

  return (
    <Pressable role="button" aria-label={`${label}: ${time}`} onPress={open} style={styles.field}>
      <Text style={styles.time}>{time}</Text>
    </Pressable>
  );
};
