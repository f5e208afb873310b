const { withMainActivity } = require("expo/config-plugins");

const START = "super.onCreate(null)";

/**
 * Android keeps the link that opened the application, and hands it over anew whenever it brings the
 * application back after having ended it. The learner would find a page that they left long ago.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (!contents.includes(START)) throw new Error(`The main activity lacks "${START}".`);
    activity.modResults.contents = contents.replace(
      START,
      `if (savedInstanceState != null) setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    ${START}`,
    );
    return activity;
  });
