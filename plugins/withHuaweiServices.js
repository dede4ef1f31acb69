const { copyFileSync, readFileSync } = require('node:fs');
const { dirname, join, resolve } = require('node:path');
const {
  withAppBuildGradle,
  withDangerousMod,
  withProjectBuildGradle,
} = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const REPOSITORY = "maven { url 'https://developer.huawei.com/repo/' }";
const SERVICES_PLUGIN = 'com.huawei.agconnect:agcp:1.9.1.301';

/** Huawei's plugin refuses a project that names its Android build tools without their version. */
const buildToolsVersion = () => {
  const versions = readFileSync(
    join(dirname(require.resolve('react-native/package.json')), 'gradle/libs.versions.toml'),
    'utf8',
  );
  return versions.match(/^agp = "(.+)"/m)[1];
};

/** Lets the Android project use Huawei's services with the given agconnect-services.json. */
module.exports = (config, { servicesFile }) => {
  const withRepository = withProjectBuildGradle(config, (project) => {
    const buildTools = "classpath('com.android.tools.build:gradle";
    const file = project.modResults;
    replace(file, 'mavenCentral()', `mavenCentral()\n    ${REPOSITORY}`);
    replace(
      file,
      `${buildTools}')`,
      `${buildTools}:${buildToolsVersion()}')\n    classpath('${SERVICES_PLUGIN}')`,
    );
    return project;
  });
  const withPlugin = withAppBuildGradle(withRepository, (project) => {
    // The store is named when Gradle runs, not when the project is made.
    project.modResults.contents +=
      "\nif (System.getenv('STORE') != 'google') apply plugin: 'com.huawei.agconnect'\n";
    return project;
  });
  return withDangerousMod(withPlugin, [
    'android',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      copyFileSync(
        resolve(projectRoot, servicesFile),
        join(platformProjectRoot, 'app/agconnect-services.json'),
      );
      return project;
    },
  ]);
};
