import { StyleSheet, View } from 'react-native';
import { Check } from '@/assets/icons/Check';
import { Close } from '@/assets/icons/Close';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { passwordVal } from '@/utils/validationRules';

/** Tells while she types whether the password is long enough. */
export const LengthMark = ({ password }: { password: string }) => {
  const isLongEnough = password.length >= (passwordVal.minLength?.value ?? 0);
  const color = isLongEnough ? Colors.BRAND_GREEN_700 : Colors.GRAY_800;
  const Icon = isLongEnough ? Check : Close;
  return (
    <View style={styles.row}>
      <Icon width={18} height={18} color={color} />
      <Text category="b2" style={{ color }}>
        Mínimo 8 caracteres
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
