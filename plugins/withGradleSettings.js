const { withGradleProperties } = require('expo/config-plugins');

const settings = {
  // What the generated project allows isn't enough to check a release of this size.
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
  // Two libraries bring a file of this name, and one package can't hold both.
  'android.packagingOptions.excludes': 'META-INF/versions/9/OSGI-INF/MANIFEST.MF',
};

/** Gives the Android project the settings that a build of all its packages needs. */
module.exports = (config) =>
  withGradleProperties(config, (project) => {
    const others = project.modResults.filter(({ key }) => !(key in settings));
    const own = Object.entries(settings).map(([key, value]) => ({ type: 'property', key, value }));
    project.modResults = [...others, ...own];
    return project;
  });
