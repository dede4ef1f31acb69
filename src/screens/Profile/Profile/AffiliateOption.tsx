import { StyleSheet, View } from 'react-native';
import { LockIcon } from '@/assets/icons/LockIcon';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { openInShop } from '@/routes/places';
import { Colors } from '@/theme/colors';

/** Invites who isn't a member yet. */
export const AffiliateOption = () => (
  <View style={styles.offer}>
    <View style={styles.badge}>
      <LockIcon width={22} height={22} strokeWidth={2.5} color={Colors.GRAY_800} />
    </View>
    <Text category="b3" style={styles.text}>
      Nuestros socios cuentan con herramientas personalizadas y precios exclusivos desde su primer
      pedido. Presiona para afiliarte.
    </Text>
    <Button
      appearance="outline"
      size="large"
      testID="go-to-affiliate-button-testID"
      style={styles.button}
      onPress={() => openInShop('Home', 'Landing')}
    >
      Afíliate como soci@
    </Button>
  </View>
);

const styles = StyleSheet.create({
  offer: { alignItems: 'center', gap: 16, paddingVertical: 20 },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.GRAY_300,
  },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
