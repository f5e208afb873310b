export interface TimeFieldProps {
  /** Its date doesn't count. */
  value: Date;
  onChange: (time: Date) => void;
  /** For screen readers. */
  label: string;
  /** For a field that appears because the learner wants to change the time. */
  isOpenAtOnce?: boolean;
}
