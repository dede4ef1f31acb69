const { withMainActivity } = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const started = '    super.onCreate(null)\n';

const leaveItToTheSystem = `
    // Who leaves while the app starts would end it, or find the splash picture still there.
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }
`;

/** Android 12 and 13: the system takes the splash picture away by itself, without a fading of ours. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    replace(project.modResults, started, started + leaveItToTheSystem);
    return project;
  });
