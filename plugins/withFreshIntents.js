const { withMainActivity } = require('expo/config-plugins');

const add = (text, found, addition) => {
  if (!text.includes(found)) throw new Error(`The generated activity lacks ${found}`);
  return text.replace(found, `${addition}${found}`);
};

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
    const file = project.modResults;
    file.contents = add(
      file.contents,
      'import android.os.Build\n',
      'import android.content.Intent\n',
    );
    file.contents = add(file.contents, '    // Set the theme to AppTheme', onCreate);
    file.contents = add(
      file.contents,
      '  /**\n   * Returns the name of the main component',
      onNewIntent,
    );
    return project;
  });
