import { StyleSheet, View } from 'react-native';
import { Choice } from '@/components/kit/Choice/Choice';
import { appTheme } from '@/theme/appTheme';
import { browserStyle } from '@/theme/browserStyle';
import { Colors } from '@/theme/colors';
import type { ToggleProps } from './toggleTypes';

export const Toggle = ({ checked, onChange, ...props }: ToggleProps) => (
  <Choice
    {...props}
    role="switch"
    checked={checked}
    onPress={() => onChange(!checked)}
    mark={
      <View style={[styles.track, moving, checked && styles.trackOn]}>
        <View style={[styles.thumb, moving, checked && styles.thumbOn]} />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  track: { width: 50, height: 30, padding: 3, borderRadius: 15, backgroundColor: Colors.GRAY_500 },
  trackOn: { backgroundColor: appTheme.primary.default },
  thumb: { width: 24, height: 24, borderRadius: 12, backgroundColor: Colors.WHITE },
  thumbOn: { transform: [{ translateX: 20 }] },
});

const moving = browserStyle({
  transitionProperty: 'transform, background-color',
  transitionDuration: '150ms',
});
