import type { ReactNode } from "react";
import type { ColorValue } from "react-native";

export interface TableItem {
  title: string;
  subtitle?: string;
  /** "Basic" shows the title alone, the others put the subtitle at the right end or beside it. */
  subtitleStyle?: "Basic" | "RightDetail" | "LeftDetail";
  onPress?: () => void;
  disabled?: boolean;
  /** The sign of a row that opens another page. */
  chevron?: boolean;
  /** Of the title. */
  color?: ColorValue;
  /** Takes the place of title and subtitle, except beside a "LeftDetail". */
  component?: ReactNode;
  /** Shows a check mark, in place of the accessory. */
  selected?: boolean;
  /** A control at the right end. */
  accessoryView?: ReactNode;
  higher?: boolean;
}

export interface TableSection {
  /** A single blank leaves an empty band. */
  headerTitle?: string;
  footerTitle?: string;
  uppercaseTitle?: boolean;
  /** Joins the section before. */
  noSpace?: boolean;
  data: readonly TableItem[];
}
