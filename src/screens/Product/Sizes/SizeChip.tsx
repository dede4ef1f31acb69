import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

export const CHIP_SIZE = 48;

interface SizeChipProps {
  label: string;
  /** Somebody still has it. */
  isOffered: boolean;
  isChosen: boolean;
}

export const SizeChip = ({ label, isOffered, isChosen }: SizeChipProps) => (
  <View
    style={[
      styles.chip,
      !isOffered && styles.missing,
      isChosen && styles.chosen,
      isChosen && isOffered && styles.dark,
    ]}
  >
    <Text
      category={isChosen ? 'b11' : 'b2'}
      style={[styles.label, label.length > 4 && styles.long, !isOffered && styles.missingLabel]}
    >
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CHIP_SIZE,
    height: CHIP_SIZE,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_600,
    backgroundColor: Colors.WHITE,
  },
  missing: { borderColor: Colors.GRAY_500, backgroundColor: Colors.BACKGROUND },
  chosen: { borderWidth: 2 },
  dark: { borderColor: Colors.TEXT_BLACK_500 },
  label: { textAlign: 'center' },
  long: { fontSize: 10, lineHeight: 13 },
  missingLabel: { color: Colors.GRAY_600 },
});
