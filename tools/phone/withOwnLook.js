const {
  AndroidConfig: { Colors, Styles },
  withAndroidColors,
  withAndroidColorsNight,
  withAndroidManifest,
  withAndroidStyles,
} = require("expo/config-plugins");

const GROUND = "windowBackground";

/**
 * What Android draws by itself: the ground before the first page, unasked a picture of the project's
 * template, stretched over the screen; dialogs and text cursors; and which side a line begins on.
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
    // Nothing here is written from right to left, also where the phone speaks Arabic or Hebrew.
    application.$["android:supportsRtl"] = "false";
    return project;
  });
};
