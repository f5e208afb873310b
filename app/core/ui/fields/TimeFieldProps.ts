export interface TimeFieldProps {
  /** Its date doesn't count. */
  value: Date;
  onChange: (time: Date) => void;
  /** For screen readers. */
  label: string;
}
