import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MarginTypeSelector } from '@/components/MarginTypeSelector/MarginTypeSelector';
import { WeeklyPaymentsContainer } from '@/components/PaymentSettings/WeeklyPaymentsContainer';
import {
  ProductConfigurationExample,
  RecommendedMarginsDisclaimer,
} from '@/components/ProductConfigurationExample/ProductConfigurationExample';
import { type EarningsMargin, getMarginType } from '@/domain/margins';
import { editMargins } from '@/state/myMargins/myMarginsOperations';
import { selectLocalEarningsMargin } from '@/state/myMargins/myMarginsSelectors';
import type { AppDispatch } from '@/state/store';

/** What she earns in her store, how her clients may pay, and what that makes of a price. */
export const StoreMarginSettings = () => {
  const dispatch = useDispatch<AppDispatch>();
  const margins = useSelector(selectLocalEarningsMargin);
  const change = (changes: Partial<EarningsMargin>) => dispatch(editMargins(changes));

  return (
    <View style={styles.settings}>
      <MarginTypeSelector
        title="Personaliza tu porcentaje de ganancias"
        subtitle="Confirma el porcentaje de ganancia que deseas obtener para ajustar los precios de tu tienda. Este porcentaje aplica a tu Tienda personalizada y a tus catálogos digitales"
      />
      <WeeklyPaymentsContainer margins={margins} onChange={change} />
      <ProductConfigurationExample margins={margins} />
      {getMarginType(margins) === 'cv-suggested' && <RecommendedMarginsDisclaimer />}
    </View>
  );
};

const styles = StyleSheet.create({ settings: { gap: 16 } });
