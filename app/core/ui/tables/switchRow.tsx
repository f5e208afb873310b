import { QVSwitch } from "../fields/QVSwitch";
import type { TableItem } from "./UITableItem";

export const switchRow = (
  title: string,
  value: boolean,
  onValueChange: (value: boolean) => void,
): TableItem => ({
  title,
  accessoryView: <QVSwitch name={title} value={value} onValueChange={onValueChange} />,
});
