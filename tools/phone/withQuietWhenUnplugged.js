const { withMainApplication } = require("expo/config-plugins");
const addBehind = require("./addBehind");

const START = "super.onCreate()";

/**
 * Who pulls out the headphones in a bus doesn't want everybody to listen. The players don't hear of it,
 * but each of them pauses when somebody else wants to be heard: for a moment the application does.
 */
const FALL_SILENT = `
    val audio = getSystemService(AUDIO_SERVICE) as android.media.AudioManager
    val unplugged = object : android.content.BroadcastReceiver() {
      override fun onReceive(context: android.content.Context, intent: android.content.Intent) {
        val process = android.app.ActivityManager.RunningAppProcessInfo()
        android.app.ActivityManager.getMyMemoryState(process)
        if (process.importance != android.app.ActivityManager.RunningAppProcessInfo.IMPORTANCE_FOREGROUND) return
        audio.requestAudioFocus(null, android.media.AudioManager.STREAM_MUSIC, android.media.AudioManager.AUDIOFOCUS_GAIN)
        audio.abandonAudioFocus(null)
      }
    }
    registerReceiver(unplugged, android.content.IntentFilter(android.media.AudioManager.ACTION_AUDIO_BECOMING_NOISY))`;

module.exports = (config) => withMainApplication(config, addBehind(START, FALL_SILENT));
