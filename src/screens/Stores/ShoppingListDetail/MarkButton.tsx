import { StyleSheet } from 'react-native';
import type { Icon } from '@/assets/icons/drawing';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { pressedState } from '@/platform/pressedState';
import { Colors } from '@/theme/colors';
import { controlSizes } from '@/theme/controlSizes';

const looks = {
  plain: { color: Colors.TEXT_BLACK_500, border: Colors.TEXT_BLACK_500, ground: Colors.WHITE },
  off: { color: Colors.GRAY_600, border: Colors.GRAY_600, ground: Colors.GRAY_100 },
  found: {
    color: Colors.BRAND_GREEN_700,
    border: Colors.BRAND_GREEN_700,
    ground: Colors.BRAND_GREEN_200,
  },
  missing: {
    color: Colors.BRAND_RED_700,
    border: Colors.BRAND_RED_700,
    ground: Colors.BRAND_RED_200,
  },
};

interface MarkButtonProps {
  label: string;
  icon: Icon;
  look: keyof typeof looks;
  disabled: boolean;
  onPress: () => void;
}

/** Large enough for a thumb that doesn't look. */
export const MarkButton = ({ label, icon: Mark, look, disabled, onPress }: MarkButtonProps) => {
  const { color, border, ground } = looks[look];
  return (
    <Touchable
      role="button"
      {...pressedState(look === 'found' || look === 'missing')}
      disabled={disabled}
      style={[styles.button, { borderColor: border, backgroundColor: ground }]}
      onPress={onPress}
    >
      <Mark width={16} height={14} color={color} />
      <Text category="b13" style={{ color }}>
        {label}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    width: '48%',
    minHeight: controlSizes.medium,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 24,
  },
});
