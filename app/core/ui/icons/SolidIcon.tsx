import type { ReactNode } from "react";
import { IconFrame, type IconProps } from "./IconFrame";

/** An icon of filled shapes. */
export const SolidIcon = (props: IconProps & { children: ReactNode }) => (
  <IconFrame {...props} paint={(color) => ({ fill: color })} />
);
