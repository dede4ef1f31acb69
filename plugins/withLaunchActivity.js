const { writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withAndroidManifest, withDangerousMod, withMainActivity } = require('expo/config-plugins');

const launchActivity = (name) => `package ${name}

import android.app.Activity
import android.content.Intent
import android.os.Bundle

/** What the app's icon opens: it brings the app to the front, with all that lies over its own window. */
class LaunchActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    // A message that was tapped has something to tell.
    if (isTaskRoot || intent.extras != null) {
      startActivity(Intent(intent).setClass(this, MainActivity::class.java))
    }
    finish()
  }
}
`;

const isLauncher = ({ category = [] }) =>
  category.some(({ $ }) => $['android:name'] === 'android.intent.category.LAUNCHER');

/**
 * Android: while her bank's app approves a payment, she may come back by the app's icon. The main window
 * would close the bank's page then, so another one answers the icon.
 */
module.exports = (config) => {
  const withManifest = withAndroidManifest(config, (project) => {
    const { activity: activities } = project.modResults.manifest.application[0];
    const main = activities.find(({ $ }) => $['android:name'] === '.MainActivity');
    const filters = main['intent-filter'];
    main['intent-filter'] = filters.filter((filter) => !isLauncher(filter));
    activities.push({
      $: {
        'android:name': '.LaunchActivity',
        'android:theme': main.$['android:theme'],
        'android:exported': 'true',
      },
      'intent-filter': filters.filter(isLauncher),
    });
    return project;
  });
  const withBackKey = withMainActivity(withManifest, (project) => {
    const file = project.modResults;
    const body = /(fun invokeDefaultOnBackPressed\(\) \{\n).*?\n {2}\}\n/s;
    if (!body.test(file.contents)) throw new Error('The generated activity lacks its back key');
    // The system keeps only what the icon has opened itself; anything else it would end.
    file.contents = file.contents.replace(
      body,
      '$1    if (!moveTaskToBack(false)) super.invokeDefaultOnBackPressed()\n  }\n',
    );
    return project;
  });
  return withDangerousMod(withBackKey, [
    'android',
    (project) => {
      const name = project.android.package;
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/java');
      writeFileSync(join(folder, ...name.split('.'), 'LaunchActivity.kt'), launchActivity(name));
      return project;
    },
  ]);
};
