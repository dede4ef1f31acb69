import { StyleSheet, View } from 'react-native';
import { icons } from '@/assets/icons/iconIndex';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

const SIZES = [14, 20, 24, 30, 56];

/** Every icon as it comes, then in the sizes that screens ask for. */
export const Icons = () => (
  <View style={styles.sheet}>
    {Object.entries(icons).map(([name, Icon]) => (
      <View key={name} style={styles.icon} testID={name}>
        <Text category="b10">{name}</Text>
        <View style={styles.row}>
          <View style={styles.own}>
            <Icon />
          </View>
          {SIZES.map((side) => (
            <Icon key={side} width={side} height={side} size={side} color={Colors.BRAND_BLUE_500} />
          ))}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16 },
  icon: {
    width: 358,
    gap: 4,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_300,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  own: { minWidth: 64, padding: 4, backgroundColor: Colors.GRAY_500, alignItems: 'center' },
});
