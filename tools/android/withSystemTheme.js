const {
  AndroidConfig: { Colors, Styles },
  withAndroidColors,
  withAndroidColorsNight,
  withAndroidManifest,
  withAndroidStyles,
} = require("expo/config-plugins");

const GROUND = "windowBackground";

/**
 * Sets what Android itself draws: the background before the first page (by default, an image from
 * the template, stretched over the screen), the color of dialogs and text cursors, and the text
 * direction.
 */
module.exports = (config, { light, dark }) => {
  const withGround = (withColors, value) => (project) =>
    withColors(project, (colors) => {
      colors.modResults = Colors.assignColorValue(colors.modResults, { name: GROUND, value });
      return colors;
    });
  const withLight = withGround(withAndroidColors, light);
  const withDark = withGround(withAndroidColorsNight, dark);

  const withStyles = withAndroidStyles(withDark(withLight(config)), (styles) => {
    const set = (theme, name, value) => {
      const item = { add: true, parent: { name: theme }, name, value };
      styles.modResults = Styles.assignStylesValue(styles.modResults, item);
    };
    set("Theme.App.SplashScreen", "android:windowBackground", `@color/${GROUND}`);
    set("AppTheme", "android:windowBackground", `@color/${GROUND}`);
    set("AppTheme", "colorAccent", "@color/colorPrimary");
    return styles;
  });

  return withAndroidManifest(withStyles, (project) => {
    const [application] = project.modResults.manifest.application;
    // The app is always laid out from left to right, even if the phone is set to Arabic or Hebrew.
    application.$["android:supportsRtl"] = "false";
    return project;
  });
};
