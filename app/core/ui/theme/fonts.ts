/** The font sizes, which grow with the window width, and the font weights. */
export const fonts = {
  size: {
    xxs: { S_0: 7, M_390: 8, L_744: 10, XXL_1024: 13 },
    xs: { S_0: 9, M_390: 10, L_744: 13, XXL_1024: 17 },
    s: { S_0: 12, M_390: 13, L_744: 16, XXL_1024: 21 },
    m: { S_0: 13, M_390: 14, L_744: 18, XXL_1024: 24 },
    l: { S_0: 15, M_390: 16, L_744: 21, XXL_1024: 27 },
    xl: { S_0: 17, M_390: 18, L_744: 23, XXL_1024: 31 },
    xxl: { S_0: 18, M_390: 20, L_744: 26, XXL_1024: 34 },
    xxxl: { S_0: 20, M_390: 22, L_744: 29, XXL_1024: 37 },
    xxxxl: { S_0: 22, M_390: 25, L_744: 33, XXL_1024: 42 },
    ds: { S_0: 24, M_390: 27, L_744: 35, XXL_1024: 44 },
    dm: { S_0: 25, M_390: 28, L_744: 36, XXL_1024: 48 },
    dxl: { S_0: 32, M_390: 36, L_744: 47, XXL_1024: 61 },
  },
  weight: {
    ultraLight: "200",
    light: "300",
    regular: "400",
    medium: "500",
    semiBold: "600",
    bold: "700",
    extraBold: "800",
    heavy: "900",
  },
} as const;
