import { StatusBar } from 'react-native';
import { isIos, isOldAndroidVersion } from '@/config/constants';
import { Colors } from '@/theme/colors';

/**
 * Old phones can't draw dark signs, which would be lost on white. An iPhone asks its screens, which want
 * dark ones.
 */
export const AppStatusBar = () =>
  !isIos && (
    <StatusBar
      barStyle="dark-content"
      backgroundColor={isOldAndroidVersion ? Colors.TEXT_BLACK_900 : Colors.WHITE}
    />
  );
