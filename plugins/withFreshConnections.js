const { withMainApplication } = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const imports = `import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.io.IOException
import java.util.concurrent.TimeUnit
import java.util.concurrent.atomic.AtomicReference
import okhttp3.Cache
import okhttp3.Call
import okhttp3.ConnectionPool
import okhttp3.EventListener
import okhttp3.RequestBody
import okio.BufferedSink
`;

const setUp = `    // A connection may have died without a word, in a tunnel or a lift: after a failure, new ones are made.
    val connections = AtomicReference(ConnectionPool())
    val answers = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    NetworkingModule.setCustomClientBuilder(CustomClientBuilder { client ->
      val current = connections.get()
      client.connectionPool(current).cache(answers).readTimeout(0, TimeUnit.SECONDS)
      client.eventListener(object : EventListener() {
        override fun callFailed(call: Call, ioe: IOException) {
          connections.compareAndSet(current, ConnectionPool())
        }
      })
      client.addInterceptor { chain ->
        val request = chain.request()
        val order = request.body
        if (order == null || !request.url.encodedPath.endsWith("/v1/orders/")) {
          chain.proceed(request)
        } else {
          // What got no answer is sent again by itself, and the shop would have two orders. Sent only once, an
          // order mustn't meet a connection that the shop has closed meanwhile.
          current.evictAll()
          val once = object : RequestBody() {
            override fun contentType() = order.contentType()
            override fun contentLength() = order.contentLength()
            override fun writeTo(sink: BufferedSink) = order.writeTo(sink)
            override fun isOneShot() = true
          }
          chain.proceed(request.newBuilder().method(request.method, once).build())
        }
      }
    })
    // Pictures would wait on it for ever, while the app ends its own requests by itself, and keeps their answers.
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().readTimeout(20, TimeUnit.SECONDS).build()
    }
`;

/**
 * Android: what failed once succeeds as soon as the phone is online again, an order is sent once, and
 * pictures don't hang.
 */
module.exports = (config) =>
  withMainApplication(config, (project) => {
    const addBefore = (found, addition) => replace(project.modResults, found, addition + found);
    addBefore('import expo.modules.ApplicationLifecycleDispatcher\n', imports);
    addBefore('    loadReactNative(this)\n', setUp);
    return project;
  });
