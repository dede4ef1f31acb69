import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { BASE_EXAMPLE_PRICE_REFERENCE, getPriceExample } from '@/domain/marginExample';
import { areMarginsKnown, getMarginType } from '@/domain/margins';
import type { Viewer } from '@/domain/viewerPrice';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

/** What her margins bring her, and the way to change them. */
export const EarningsCard = ({ onPress }: { onPress: () => void }) => {
  const [earning, explanation] = tellEarning(useSelector(selectViewer));
  return (
    <Touchable role="button" style={styles.card} onPress={onPress}>
      <View aria-hidden style={styles.coin}>
        <Text category="t2" style={styles.sign}>
          $
        </Text>
      </View>
      <View style={styles.texts}>
        <Text category="t2" style={styles.earning}>
          {earning}
        </Text>
        <Text category="b5" style={styles.explanation}>
          {explanation}
        </Text>
      </View>
      <ChevronRight width={20} height={20} color={Colors.GRAY_700} />
    </Touchable>
  );
};

/** All of the same length, so that nothing moves when her margins arrive. */
const tellEarning = ({ clientMode, margins }: Viewer): [string, string] => {
  // Her clients needn't know what she earns with them.
  if (clientMode || !areMarginsKnown(margins)) {
    return ['Tu ganancia', 'Tú decides cuánto ganas en cada venta'];
  }
  if (getMarginType(margins) === 'cv-suggested') {
    return ['Tu ganancia', 'es la diferencia con el precio recomendado'];
  }
  const { earning, priceWithMargin } = getPriceExample(margins);
  return [
    `Ganas ${formatPrice(earning)}`,
    `al vender en ${formatPrice(priceWithMargin)} lo que te cuesta ${formatPrice(BASE_EXAMPLE_PRICE_REFERENCE)}`,
  ];
};

const styles = StyleSheet.create({
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 16,
    padding: 16,
  },
  coin: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.BRAND_GREEN_700,
  },
  sign: { color: Colors.WHITE },
  texts: { flex: 1, gap: 2 },
  earning: { color: Colors.BRAND_GREEN_700 },
  explanation: { color: Colors.GRAY_800 },
});
