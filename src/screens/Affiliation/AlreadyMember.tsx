import { StyleSheet } from 'react-native';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { openInShop } from '@/routes/places';
import { Colors } from '@/theme/colors';

/** For who has joined elsewhere meanwhile. */
export const AlreadyMember = () => (
  <Screen contentStyle={styles.centre}>
    <Message
      icon={<CheckCircle width={60} height={60} color={Colors.BRAND_GREEN_700} />}
      title="Ya eres soci@"
      text="No necesitas afiliarte de nuevo."
      action="Ir al inicio"
      onPress={() => openInShop('Home', 'Home')}
    />
  </Screen>
);

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
