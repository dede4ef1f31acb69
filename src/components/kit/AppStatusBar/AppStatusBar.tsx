import { StatusBar } from 'react-native';
import { isOldAndroidVersion } from '@/config/constants';
import { Colors } from '@/theme/colors';

/** Old phones can't draw dark signs, which would be lost on white. */
export const AppStatusBar = () => (
  <StatusBar
    barStyle="dark-content"
    backgroundColor={isOldAndroidVersion ? Colors.TEXT_BLACK_900 : Colors.WHITE}
  />
);
