import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { CorvessaLogo } from '@/assets/icons/CorvessaLogo';
import { Email } from '@/assets/icons/Email';
import { Phone } from '@/assets/icons/Phone';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';

interface WelcomePreviewProps {
  message: string;
  telephone?: string;
  email?: string;
  /** She offers a way to reach her, though it may be missing. */
  hasContact: boolean;
}

/** The first page of her catalog, in small. */
export const WelcomePreview = ({ message, telephone, email, hasContact }: WelcomePreviewProps) => (
  <View style={styles.page}>
    <LinearGradient colors={[Colors.BRAND_BLUE_500, Colors.BRAND_PINK_500]} style={styles.band}>
      <CorvessaLogo width={104} height={64} color={Colors.WHITE} />
      <Text category="t2" style={styles.white}>
        Bienvenid@
      </Text>
      <Text category="b2" style={styles.white}>
        {message}
      </Text>
    </LinearGradient>
    {hasContact && (
      <View style={styles.contact}>
        <Text category="b1">Contáctame para cualquier duda</Text>
        {telephone && (
          <View style={styles.row}>
            <Phone width={18} height={18} />
            <Text category="b2">+{getValidPhoneFormat(telephone)}</Text>
          </View>
        )}
        {email && (
          <View style={styles.row}>
            <Email width={18} height={18} />
            <Text category="b2" numberOfLines={1}>
              {email}
            </Text>
          </View>
        )}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { borderWidth: 1, borderStyle: 'dotted', borderColor: Colors.GRAY_700 },
  band: { alignItems: 'center', gap: 12, padding: 24 },
  white: { color: Colors.WHITE, textAlign: 'center' },
  contact: { gap: 8, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
