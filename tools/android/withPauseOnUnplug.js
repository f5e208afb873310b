const { withMainApplication } = require("expo/config-plugins");
const insertAfterLine = require("./insertAfterLine");

const START = "super.onCreate()";

/**
 * Pauses all players when the headphones are unplugged while the app is in front. The players don't
 * notice this by themselves, but they pause if anything else requests the audio focus, so this code
 * requests it for a moment.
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

module.exports = (config) => withMainApplication(config, insertAfterLine(START, FALL_SILENT));
