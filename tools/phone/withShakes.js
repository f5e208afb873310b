const { withMainActivity } = require("expo/config-plugins");
const addBehind = require("./addBehind");

const START = "class MainActivity : ReactActivity() {";

/**
 * Tells the application when its learner shakes the phone, while it is in front. React Native brings
 * what recognises a shake; it needs no permission, and other readings of the sensor reach no JavaScript.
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

module.exports = (config) => withMainActivity(config, addBehind(START, TELL_SHAKES));
