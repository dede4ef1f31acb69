import { StyleSheet } from 'react-native';
import { Bookmark } from '@/assets/icons/Bookmark';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { countCatalogs } from './Catalogs';
import { useProductCatalogs } from './useProductCatalogs';

/** In how many catalogs the product appears, and the way to them. */
export const CatalogsLink = ({ onPress }: { onPress: () => void }) => {
  const { length: count } = useProductCatalogs();
  return (
    count > 0 && (
      <Touchable role="button" style={styles.link} onPress={onPress}>
        <Bookmark width={14} height={18} color={Colors.TEXT_BLACK_500} />
        <Text category="b12">
          Aparece en<Text category="b13">{` ${countCatalogs(count)}`}</Text>
        </Text>
      </Touchable>
    )
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TOUCH_TARGET },
});
