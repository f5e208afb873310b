export interface TimeFieldProps {
  /** Only the time is used, not the date. */
  value: Date;
  onChange: (time: Date) => void;
  /** For screen readers. */
  label: string;
  /** Opens the time picker as soon as the field appears. In browsers, focuses the field instead. */
  isOpenAtOnce?: boolean;
}
