import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Toggle } from '@/components/kit/Toggle/Toggle';
import { Colors } from '@/theme/colors';

interface ToggleComponentProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  title: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A setting with its name and, where it needs one, an explanation. */
export const ToggleComponent = ({
  checked,
  onChange,
  title,
  subtitle,
  style,
  titleStyle,
}: ToggleComponentProps) => (
  <View style={[styles.container, style]}>
    <View style={styles.toggleContainer}>
      <Text category="b4" style={[styles.toggleTitle, titleStyle]}>
        {title}
      </Text>
      <View style={styles.toggle}>
        <Toggle accessibilityLabel={title} checked={checked} onChange={onChange} />
      </View>
    </View>
    {Boolean(subtitle) && (
      <Text category="b2" style={styles.toggleSubtitle}>
        {subtitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  container: { marginVertical: 12 },
  toggleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 6,
  },
  toggle: { transform: [{ scale: 0.8 }], transformOrigin: 'right' },
  toggleTitle: { width: '80%' },
  toggleSubtitle: { width: '90%', color: Colors.GRAY_800 },
});
