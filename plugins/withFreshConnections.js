const { withMainApplication } = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const imports = `import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import java.io.IOException
import java.util.concurrent.atomic.AtomicReference
import okhttp3.Call
import okhttp3.ConnectionPool
import okhttp3.EventListener
`;

const setUp = `    // A connection may have died without a word, in a tunnel or a lift: after a failure, new ones are made.
    val connections = AtomicReference(ConnectionPool())
    NetworkingModule.setCustomClientBuilder(CustomClientBuilder { client ->
      val current = connections.get()
      client.connectionPool(current)
      client.eventListener(object : EventListener() {
        override fun callFailed(call: Call, ioe: IOException) {
          connections.compareAndSet(current, ConnectionPool())
        }
      })
    })
`;

/** Android: what failed once succeeds as soon as the phone is online again. */
module.exports = (config) =>
  withMainApplication(config, (project) => {
    const addBefore = (found, addition) => replace(project.modResults, found, addition + found);
    addBefore('import expo.modules.ApplicationLifecycleDispatcher\n', imports);
    addBefore('    loadReactNative(this)\n', setUp);
    return project;
  });
