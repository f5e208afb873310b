const { withMainApplication } = require("expo/config-plugins");
const insertAfterLine = require("./insertAfterLine");

const START = "super.onCreate()";

/**
 * Allows 24 parallel requests to the server. Android's default is five, but a sign-in ends with
 * more than twenty independent requests, which would have to wait for one another. The client has
 * no cache on the disk, because several clients would have to share it; the app stores responses
 * itself.
 */
const ALL_AT_ONCE = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(
      object : com.facebook.react.modules.network.OkHttpClientFactory {
        override fun createNewNetworkModuleClient() =
          com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
            .dispatcher(okhttp3.Dispatcher().apply { maxRequestsPerHost = 24 })
            .build()
      }
    )`;

module.exports = (config) => withMainApplication(config, insertAfterLine(START, ALL_AT_ONCE));
