const { withMainActivity } = require("expo/config-plugins");
const insertAfterLine = require("./insertAfterLine");

const START = "class MainActivity : ReactActivity() {";

/**
 * Sends the event "deviceShaken" to the app's JavaScript when the learner shakes the phone while
 * the app is in front. React Native's detector needs no permission, and no other sensor data is
 * passed on.
 */
const TELL_SHAKES = `
  private val shakes = com.facebook.react.common.ShakeDetector({
    (application as com.facebook.react.ReactApplication).reactHost?.currentReactContext?.emitDeviceEvent("deviceShaken")
  })

  override fun onResume() {
    super.onResume()
    shakes.start(getSystemService(SENSOR_SERVICE) as android.hardware.SensorManager)
  }

  override fun onPause() {
    shakes.stop()
    super.onPause()
  }
`;

module.exports = (config) => withMainActivity(config, insertAfterLine(START, TELL_SHAKES));
