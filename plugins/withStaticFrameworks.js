const { withPodfileProperties } = require('expo/config-plugins');

/** Firebase's iOS libraries are frameworks; the packages that wrap them must be linked statically. */
module.exports = (config, { packages }) =>
  withPodfileProperties(config, (project) => {
    Object.assign(project.modResults, {
      'ios.useFrameworks': 'static',
      'ios.buildReactNativeFromSource': 'true',
      'ios.forceStaticLinking': JSON.stringify(packages),
    });
    return project;
  });
