import { StyleSheet, View } from 'react-native';
import { CorvessaTextLogo } from '@/assets/icons/CorvessaTextLogo';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';
import type { PriceBox, PriceLine } from '@/domain/priceBox';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

const inPesos = (amount: number | null) => formatPrice(amount, false, true);

interface PricesContainerProps {
  box: PriceBox;
  /** Of a product that has taken another one's place. */
  isNews?: boolean;
  /** Opens what a member earns with the product. */
  toggleSociaModal: () => void;
}

/** What the product costs this viewer, and why. */
export const PricesContainer = ({ box, isNews, toggleSociaModal }: PricesContainerProps) => {
  const { lines, bundle, secondPiece, resale, credit } = box;
  // Another colour or size may cost something else, and she is past the price when she chooses it.
  useSpoken(inPesos(bundle?.piece ?? lines.at(-1)?.amount ?? null), isNews);
  return (
    <View style={styles.box} testID="prices-container">
      {lines.map((line) => (
        <Line key={line.label ?? 'price'} line={line} />
      ))}
      {bundle && <Bundle bundle={bundle} />}
      {secondPiece && (
        <Text category="b12">
          Compra este y otro artículo que participe en esta promoción y paga el de menor precio con{' '}
          <Text category="s1">{secondPiece}% de descuento.</Text>
        </Text>
      )}
      {resale && (
        <LinkButton
          category="b12"
          underline
          hitSlop={{ top: 8, bottom: 8 }}
          label={
            `Precio a tus clientes: ${inPesos(resale.price)} - Tu ganancia` +
            `${resale.margin === null ? '' : `(${resale.margin}%)`}: ${inPesos(resale.profit)}`
          }
          style={styles.link}
          onPress={toggleSociaModal}
        />
      )}
      {credit && (
        <View style={styles.credit}>
          <Divider />
          <View style={styles.creditLine}>
            <Text category="b12">O llévatelo con</Text>
            <CorvessaTextLogo width={76.8} />
            <Text category="b12">
              desde {inPesos(credit.weekly)} semanales * 8 pagos = {inPesos(credit.total)}
            </Text>
          </View>
          <Divider />
        </View>
      )}
    </View>
  );
};

const Line = ({ line: { label, amount, look, isLabelStruck, badge } }: { line: PriceLine }) => {
  const isOffer = look === 'offer';
  return (
    <View style={styles.line}>
      {label && (
        <Text
          category={isOffer ? 'b1' : 'b2'}
          style={[isOffer && styles.offer, isLabelStruck && styles.struck]}
        >
          {label}
        </Text>
      )}
      <Text
        category={look === 'struck' ? 'b2' : 't2'}
        style={[isOffer && styles.offer, look === 'struck' && styles.struck]}
      >
        {label ? inPesos(amount) : formatPrice(amount)}
      </Text>
      {badge !== undefined && (
        <View style={styles.badge}>
          <Text category="b7" style={styles.percentage}>
            -{badge}%
          </Text>
        </View>
      )}
    </View>
  );
};

const Bundle = ({ bundle }: { bundle: NonNullable<PriceBox['bundle']> }) => (
  <>
    <Text category="b2">
      {bundle.title && `${bundle.title}\n`}1 x {inPesos(bundle.piece)} | {bundle.quantity} x{' '}
      {inPesos(bundle.price)}{' '}
      <Text category="b1" style={styles.offer}>
        Ahorras {inPesos(bundle.saving)}
      </Text>
    </Text>
    <Text category="b12" style={styles.note}>
      {`* Compra ${bundle.quantity} unidades del mismo ID o combina ${bundle.quantity} IDs diferentes que participen en la promoción`}
    </Text>
  </>
);

const styles = StyleSheet.create({
  box: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  struck: { color: Colors.GRAY_800, textDecorationLine: 'line-through' },
  offer: { color: Colors.BRAND_PINK_500 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  percentage: { color: Colors.WHITE },
  note: { color: Colors.GRAY_800 },
  link: { paddingVertical: 6 },
  credit: { gap: 8, marginTop: 4 },
  creditLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
});
