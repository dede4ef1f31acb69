import { StyleSheet, View } from 'react-native';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import type { useCodeTimer } from './useCodeTimer';

interface ResendCodeProps
  extends Pick<ReturnType<typeof useCodeTimer>, 'codeSent' | 'currentTime'> {
  onRequest: () => void;
}

/** Says that a code is on its way, then when another one may be asked for, then asks for it. */
export const ResendCode = ({ codeSent, currentTime, onRequest }: ResendCodeProps) => (
  <View style={styles.zone}>
    {codeSent ? (
      <>
        <CheckCircle width={20} height={20} color={Colors.BRAND_GREEN_700} />
        <Text category="b11" role="status" testID="codeSentLabelTestID">
          Código enviado
        </Text>
      </>
    ) : currentTime > 0 ? (
      <Text category="b5" testID="timerTestID" style={styles.wait}>
        Puedes solicitar otro código en {currentTime} segundos
      </Text>
    ) : (
      <LinkButton label="Solicitar nuevo código" onPress={onRequest} />
    )}
  </View>
);

const styles = StyleSheet.create({
  // One height for all three, so that nothing below jumps.
  zone: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  wait: { color: Colors.GRAY_800 },
});
