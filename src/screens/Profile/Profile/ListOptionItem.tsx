import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { ComingSoon } from '@/components/ComingSoon/ComingSoon';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import type { TextCategory } from '@/theme/textCategories';

interface ListOptionItemProps {
  text: string;
  /** Without it the row says that it is still to come. */
  isAvailable: boolean;
  onPress?: () => void;
  testID?: string;
  textCategory?: TextCategory;
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** One row of the menu. */
export const ListOptionItem = ({
  text,
  isAvailable,
  onPress,
  testID,
  textCategory = 'b3',
  textStyle,
  buttonStyle,
}: ListOptionItemProps) => (
  <Touchable
    role="button"
    testID={testID}
    disabled={!isAvailable}
    style={[styles.row, buttonStyle]}
    onPress={onPress}
  >
    {isAvailable ? (
      <>
        <Text category={textCategory} style={[styles.text, textStyle]}>
          {text}
        </Text>
        <ChevronRight width={16} height={16} color={Colors.GRAY_700} />
      </>
    ) : (
      <ComingSoon text={text} />
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingVertical: 10 },
  text: { flex: 1 },
});
