import { createElement } from "react";
import type { SvgProps } from "react-native-svg";
import createStyledElement from "react-native-web/dist/exports/createElement";

type ShapeProps = Record<string, unknown>;

const shape = (name: string) => (props: ShapeProps) => createElement(name, props);

/**
 * Stands for `react-native-svg` in browsers (see `metro.config.js`), which draw such pictures by
 * themselves: the package would make the first page wait for ten times as much code.
 */
export const Svg = (props: SvgProps) => createStyledElement("svg", props);
export default Svg;

export const Circle = shape("circle");
export const Defs = shape("defs");
export const G = shape("g");
export const LinearGradient = shape("linearGradient");
export const Path = shape("path");
export const Rect = shape("rect");
export const Stop = shape("stop");
