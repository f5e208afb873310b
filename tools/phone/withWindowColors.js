const {
  AndroidConfig: { Colors, Styles },
  withAndroidColors,
  withAndroidColorsNight,
  withAndroidStyles,
} = require("expo/config-plugins");

const NAME = "windowBackground";

/**
 * The ground that Android shows before the application draws its first page, unasked a picture of
 * the project's template, stretched over the screen; and the colour of its dialogs and text cursors.
 */
module.exports = (config, { light, dark }) => {
  const colored = (withColors, value) => (project) =>
    withColors(project, (colors) => {
      colors.modResults = Colors.assignColorValue(colors.modResults, { name: NAME, value });
      return colors;
    });
  const withLight = colored(withAndroidColors, light);
  const withDark = colored(withAndroidColorsNight, dark);

  return withAndroidStyles(withDark(withLight(config)), (styles) => {
    const set = (theme, name, value) => {
      const item = { add: true, parent: { name: theme }, name, value };
      styles.modResults = Styles.assignStylesValue(styles.modResults, item);
    };
    set("Theme.App.SplashScreen", "android:windowBackground", `@color/${NAME}`);
    set("AppTheme", "android:windowBackground", `@color/${NAME}`);
    set("AppTheme", "colorAccent", "@color/colorPrimary");
    return styles;
  });
};
