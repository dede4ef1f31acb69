const { withMainActivity } = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const onCreate = `    // What once opened the app is over, though the system hands it over again.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)

`;

const onNewIntent = `  /** The system may have ended the app meanwhile: the script then asks for the link when it has begun. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Android: a link or a message opens its place once, also after the system has ended the app. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const addBefore = (found, addition) => replace(project.modResults, found, addition + found);
    addBefore('import android.os.Build\n', 'import android.content.Intent\n');
    addBefore('    // Set the theme to AppTheme', onCreate);
    addBefore('  /**\n   * Returns the name of the main component', onNewIntent);
    return project;
  });
