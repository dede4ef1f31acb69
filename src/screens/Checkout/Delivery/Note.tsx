import { StyleSheet, View } from 'react-native';
import { CircleInfo } from '@/assets/icons/CircleInfo';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { panel } from '@/theme/surfaces';

/** Why she can't go on yet, each reason on a line of its own. */
export const Note = ({ texts }: { texts: string[] }) => (
  <View style={styles.note}>
    <CircleInfo width={20} height={20} color={Colors.TEXT_BLACK_500} />
    <View style={styles.texts}>
      {texts.map((text) => (
        <Text key={text} category="b5">
          {text}
        </Text>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  note: {
    ...panel,
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    backgroundColor: Colors.BRAND_BLUE_200,
  },
  texts: { flex: 1, gap: 4 },
});
