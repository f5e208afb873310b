/*
 * Shows a time in the browser's own time input and reports complete choices as a `Date`.
 */
import type { ChangeEvent } from "react";
import createStyledElement from "react-native-web/dist/exports/createElement";
import { DateManager } from "../../helpers/DateManager";
import { useStyles, useThemeName } from "../theme";
import type { TimeFieldProps } from "./TimeFieldProps";
import { TimeFieldStyles } from "./TimeFieldStyles";

/**
 * The input needs two digits for each part, so 7:05 becomes "07:05".
 */
const twoDigits = (value: number) => String(value).padStart(2, "0");

export const TimeField = ({ value, onChange, label, isOpenAtOnce }: TimeFieldProps) => {
  const styles = useStyles(TimeFieldStyles);
  const colorScheme = useThemeName();
  return createStyledElement("input", {
    type: "time",
    required: true,
    autoFocus: isOpenAtOnce,
    "aria-label": label,
    value: `${twoDigits(value.getHours())}:${twoDigits(value.getMinutes())}`,
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) => {
      // "07:05" gives 7 and 5, while an empty value gives just one number, 0, so `minutes` is
      // undefined.
      const [hours, minutes] = target.value.split(":").map(Number);
      // While a time is incomplete, the value of the input is empty.
      if (hours === undefined || minutes === undefined) return;
      // Midnight gets here too, since the check above looks for undefined and not for 0.
      onChange(new DateManager().getDateFromHoursAndMinutes(hours, minutes));
    },
    style: [styles.field, styles.time, { colorScheme }],
  });
};
