import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';

/** Invites visitors to sell from the catalog. */
export const AffiliateBar = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.bar}>
    <Text category="t0" style={styles.text}>
      ¡GANA DINERO!
    </Text>
    <Touchable role="button" style={styles.button} onPress={onPress}>
      <Text category="t2" numberOfLines={1} style={styles.label}>
        ¡Afíliate aquí!
      </Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  text: { flexShrink: 1, color: Colors.WHITE },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 4,
    backgroundColor: Colors.WHITE,
  },
  label: { color: Colors.BRAND_PINK_500 },
});
