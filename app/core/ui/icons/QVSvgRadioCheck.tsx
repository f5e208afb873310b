import { Circle } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";
import { QVSvgCheckCircle } from "./QVSvgCheckCircle";

/** A radio button: a ring, or a check mark in a circle if it is selected. */
export const QVSvgRadioCheck = ({ isChecked, ...icon }: IconProps & { isChecked: boolean }) =>
  isChecked ? (
    <QVSvgCheckCircle {...icon} />
  ) : (
    <LineIcon {...icon} strokeWidth={1.6}>
      <Circle cx={12} cy={12} r={8.7} />
    </LineIcon>
  );
