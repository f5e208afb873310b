const { withMainApplication } = require("expo/config-plugins");
const addBehind = require("./addBehind");

const START = "super.onCreate()";

/**
 * Android lets out five calls to a server at a time. A sign-in ends with more than twenty that needn't wait
 * for one another: with a slow server, each five would wait for those before. No answers are kept on the
 * disk, which several such clients would have to share: the application keeps them itself.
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

module.exports = (config) => withMainApplication(config, addBehind(START, ALL_AT_ONCE));
