const { withMainActivity } = require("expo/config-plugins");

const START = "super.onCreate(null)";

/**
 * Opens each link only once. Android stores the link that has opened the app, and passes it on
 * again when it restores the app later: learners would return to a page that they left long ago.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (!contents.includes(START)) throw new Error(`The main activity doesn't contain "${START}".`);
    activity.modResults.contents = contents.replace(
      START,
      `if (savedInstanceState != null) setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    ${START}`,
    );
    return activity;
  });
