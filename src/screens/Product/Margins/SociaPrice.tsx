import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { FadeIn } from '@/components/kit/FadeIn/FadeIn';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { ValueRow } from '@/components/kit/ValueRow/ValueRow';
import { MarginPicker } from '@/components/MarginPicker/MarginPicker';
import { createMarginType, LOWEST_MARGIN, type MarginOption } from '@/domain/margins';
import { getMemberPriceDetail } from '@/domain/memberPriceDetail';
import type { ProductFull, ProductPromotion } from '@/domain/product';
import { checkMargins } from '@/state/myMargins/checkMargins';
import { sendNewMargins } from '@/state/myMargins/myMarginsOperations';
import { useSociaMarginRangesByPrice } from '@/state/myMargins/useMargins';
import { selectSelectedProduct } from '@/state/product/productSelectors';
import type { AppDispatch } from '@/state/store';
import { selectViewer } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';
import { panel } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

interface SociaPriceProps {
  /** Undefined while no size is chosen. */
  selectedSizeSku?: string;
  currentPromo: ProductPromotion | null;
  /** Called once she has begun to save a margin. */
  handleOnPress: () => void;
  onSaved: () => void;
}

/** What a product costs a member and what she earns with it: the content of a sheet. */
export const SociaPrice = (props: SociaPriceProps) => {
  const product = useSelector(selectSelectedProduct);
  return product && <Detail {...props} product={product} />;
};

const Detail = ({
  product,
  selectedSizeSku,
  currentPromo,
  handleOnPress,
  onSaved,
}: SociaPriceProps & { product: ProductFull }) => {
  const dispatch = useDispatch<AppDispatch>();
  const viewer = useSelector(selectViewer);
  const [chosen, setChosen] = useState<MarginOption>();
  const [isEditing, setEditing] = useState(false);
  const detail = getMemberPriceDetail({
    ...{ product, viewer, sizeSku: selectedSizeSku, promotion: currentPromo },
    margin: chosen?.value,
  });
  const { earningsMarginKey, margins, maximum, products } = useSociaMarginRangesByPrice(
    detail?.memberPrice ?? 0,
  );

  if (!detail) return null;
  const { margin, savedMargin } = detail;

  const save = async () => {
    if (!chosen) return;
    if (!checkMargins({ [earningsMarginKey]: String(chosen.value) }, [earningsMarginKey])) return;
    handleOnPress();
    const { how } = await dispatch(sendNewMargins({ [earningsMarginKey]: String(chosen.value) }));
    if (how === 'done') onSaved();
  };

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="t2" role="heading" style={styles.title}>
        Detalles de precio de soci@
      </Text>
      <Row label="Precio original de este producto" amount={detail.customerPrice} isStruck />
      <Row label="Descuento por ser soci@" amount={detail.discount} sign="- " />
      <Row label="Precio final de soci@" amount={detail.memberPrice} />
      <Divider />
      <Text category="b1" role="heading">
        Porcentaje de ganancia{margin === null ? '' : `: ${margin}%`}
      </Text>
      {margin !== null && !isEditing && (
        <LinkButton label="Editar porcentaje de ganancia" onPress={() => setEditing(true)} />
      )}
      {margin !== null && isEditing && (
        <FadeIn>
          <View style={styles.editor}>
            <Text category="b12">Edita el porcentaje de {products}</Text>
            <MarginPicker
              marginsRange={margins}
              selectedRange={chosen ?? createMarginType(margin)}
              minimum={LOWEST_MARGIN}
              maximum={maximum}
              onPressMargin={setChosen}
            />
            <Button size="large" disabled={margin === savedMargin} onPress={() => void save()}>
              Guardar este margen como predeterminado
            </Button>
          </View>
        </FadeIn>
      )}
      <View style={styles.earnings}>
        <Text category="b1" role="heading">
          Si lo compras de contado
        </Text>
        <Row label="Véndelo a tus clientes a" amount={detail.sellingPrice} />
        <Row label="Tu ganancia" amount={detail.profit} isProfit />
      </View>
    </CustomScrollView>
  );
};

interface RowProps {
  label: string;
  amount: number;
  sign?: string;
  isStruck?: boolean;
  isProfit?: boolean;
}

const Row = ({ label, amount, sign = '', isStruck, isProfit }: RowProps) => (
  <ValueRow
    label={label}
    value={`${sign}${formatPrice(amount, false, true)}`}
    valueCategory="b1"
    valueStyle={[isStruck && styles.struck, isProfit && styles.profit]}
  />
);

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 14 },
  title: { marginRight: 40, marginBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  struck: { textDecorationLine: 'line-through', color: Colors.GRAY_800 },
  profit: { color: Colors.BRAND_GREEN_700 },
  editor: { gap: 14 },
  earnings: { ...panel, gap: 10 },
});
