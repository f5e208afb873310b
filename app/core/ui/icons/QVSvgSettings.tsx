/*
 * A gear with eight teeth and a circle in the middle. The teeth are straight segments placed
 * symmetrically around the point 12, 12, so changing one means changing the others to match.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgSettings = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M10.11 5.16L10.6 2.71L13.4 2.71L13.89 5.16L15.5 5.82L17.58 4.43L19.57 6.42L18.18 8.5L18.84 10.11L21.29 10.6L21.29 13.4L18.84 13.89L18.18 15.5L19.57 17.58L17.58 19.57L15.5 18.18L13.89 18.84L13.4 21.29L10.6 21.29L10.11 18.84L8.5 18.18L6.42 19.57L4.43 17.58L5.82 15.5L5.16 13.89L2.71 13.4L2.71 10.6L5.16 10.11L5.82 8.5L4.43 6.42L6.42 4.43L8.5 5.82Z" />
    <Path d="M12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z" />
  </LineIcon>
);
