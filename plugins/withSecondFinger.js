const { withMainActivity } = require('expo/config-plugins');
const replace = require('./replaceGenerated');

const dispatchTouchEvent = `  /** Android's lists may fail as one of two fingers is lifted. That touch is lost, and the app stays open. */
  override fun dispatchTouchEvent(event: MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      if (event.pointerCount < 2) throw error
      true
    }

`;

/** Android: a second finger on a list doesn't end the app. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const addBefore = (found, addition) => replace(project.modResults, found, addition + found);
    addBefore('import android.os.Bundle\n', 'import android.view.MotionEvent\n');
    addBefore('  /**\n   * Returns the name of the main component', dispatchTouchEvent);
    return project;
  });
