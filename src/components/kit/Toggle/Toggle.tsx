import { Switch } from 'react-native';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';
import type { ToggleProps } from './toggleTypes';

/** The phone's own switch, in the app's colours. */
export const Toggle = ({ checked, onChange, ...props }: ToggleProps) => (
  <Switch
    {...props}
    value={checked}
    onValueChange={onChange}
    thumbColor={Colors.WHITE}
    trackColor={{ true: appTheme.primary.default, false: Colors.GRAY_500 }}
    ios_backgroundColor={Colors.GRAY_500}
  />
);
