import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Colors } from '@/theme/colors';

interface CodeFrameProps {
  /** The camera reads nothing now. */
  isPaused: boolean;
  isCodeRead: boolean;
  /** Given while the product that was found waits for her store. */
  onChooseStore?: () => void;
}

/** Where the code has to be seen. */
export const CodeFrame = ({ isPaused, isCodeRead, onChooseStore }: CodeFrameProps) => (
  <View style={[styles.frame, isCodeRead && styles.read]}>
    {onChooseStore ? (
      <LinkButton
        label="Selecciona una tienda para ver el producto"
        category="b10"
        textAlign="center"
        underline
        style={styles.ground}
        textStyle={styles.link}
        onPress={onChooseStore}
      />
    ) : isPaused ? (
      <ActivityIndicator color={Colors.WHITE} />
    ) : (
      <View style={styles.line} />
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 4,
    borderRadius: 4,
    borderColor: Colors.WHITE,
  },
  read: { borderColor: Colors.BRAND_GREEN_600 },
  // Labels are white, too.
  ground: { padding: 12, borderRadius: 4, backgroundColor: 'rgba(52, 47, 50, 0.85)' },
  link: { color: Colors.WHITE },
  line: { height: 2, backgroundColor: Colors.BRAND_RED_500 },
});
