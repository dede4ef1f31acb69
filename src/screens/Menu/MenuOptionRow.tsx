import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { NEGADOS } from '@/config/constants';
import type { MenuItem } from '@/domain/menu';
import { Colors } from '@/theme/colors';
import { upperCasetoCamelCase } from '@/utils/formatting';
import { menuIcons } from './menuIcons';

interface MenuOptionRowProps {
  options: MenuItem;
  index: number;
  renderArrow: (index: number, entry: MenuItem) => ReactNode;
}

/** The face of an entry: the main ones have a picture, the others a quiet ground. */
export const MenuOptionRow = ({ options, index, renderArrow }: MenuOptionRowProps) => {
  const name = options.name.toLowerCase();
  const Icon = menuIcons[name];
  const label = upperCasetoCamelCase(options.name);
  if (!Icon) {
    return (
      <View style={[styles.row, styles.plain]}>
        <Text category="b8">{label}</Text>
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <Icon width={28} height={28} color={Colors.BRAND_PINK_500} strokeWidth={1.4} />
      <Text category="b4" style={styles.label}>
        {label}
      </Text>
      {name !== NEGADOS && renderArrow(index, options)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GRAY_300,
  },
  plain: { minHeight: 52, backgroundColor: Colors.GRAY_250 },
  label: { flex: 1 },
});
