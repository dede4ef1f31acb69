import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';

/** Tells that the shop lets customers know when a size is back. */
export const StockAlertsNotice = () =>
  remoteConfigs.negadosNotificationsFlag() && (
    <View style={styles.notice}>
      <Text category="b13">Notificaciones</Text>
      <Text category="b12" style={styles.text}>
        Sé de los primeros en enterarte de la llegada de tu artículo deseado.
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  notice: { marginTop: 8 },
  text: { color: Colors.GRAY_800 },
});
