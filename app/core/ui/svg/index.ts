import { type ComponentType, createElement } from "react";
import type * as Phone from "react-native-svg";
import createStyledElement from "react-native-web/dist/exports/createElement";

export type SvgProps = Phone.SvgProps;

const shape =
  <Props extends object>(name: string): ComponentType<Props> =>
  (props) =>
    createElement(name, props);

/**
 * Browsers render SVG elements natively. `react-native-svg`, which phones use, would only slow down
 * the first page. To use an element that is missing here, add a line for it.
 */
export const Svg = (props: SvgProps) => createStyledElement("svg", props);

export const Circle = shape<Phone.CircleProps>("circle");
export const Defs = shape<{ children?: React.ReactNode }>("defs");
export const G = shape<Phone.GProps>("g");
export const LinearGradient = shape<Phone.LinearGradientProps>("linearGradient");
export const Path = shape<Phone.PathProps>("path");
export const Rect = shape<Phone.RectProps>("rect");
export const Stop = shape<Phone.StopProps>("stop");
