import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Divider } from '@/components/kit/Divider/Divider';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import {
  chooseMarginType,
  customMarginFields,
  type EarningsMargin,
  getMarginType,
  type MarginType,
} from '@/domain/margins';
import { setUnavailableProducts } from '@/state/catalogs/catalogsSlice';
import { editMargins } from '@/state/myMargins/myMarginsOperations';
import {
  selectCatalogMargins,
  selectLocalEarningsMargin,
} from '@/state/myMargins/myMarginsSelectors';
import { updatecatalogsConfigurationMargins } from '@/state/myMargins/myMarginsSlice';
import type { AppDispatch, RootState } from '@/state/store';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { MarginBandEditor } from './MarginBandEditor';

interface MarginTypeSelectorProps {
  title: string;
  subtitle?: string;
  showRemovePricesToggle?: boolean;
  /** With false, only the custom catalog that she is making gets these margins. */
  shouldUpdateLocaleEarningMargins?: boolean;
}

const events: Record<MarginType, string> = {
  'cv-suggested': 'margin_suggested',
  general: 'margin_general',
  custom: 'margin_custom',
};

/** How a member sets what she earns: as suggested, one margin for all, or one for each price band. */
export const MarginTypeSelector = ({
  title,
  subtitle,
  showRemovePricesToggle = false,
  shouldUpdateLocaleEarningMargins = true,
}: MarginTypeSelectorProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const margins = useSelector(
    shouldUpdateLocaleEarningMargins ? selectLocalEarningsMargin : selectCatalogMargins,
  );
  const hidesSoldOut = useSelector(({ catalogs }: RootState) => catalogs.unavailableProducts);
  const selected = getMarginType(margins);

  const change = (changes: Partial<EarningsMargin>) => {
    if (shouldUpdateLocaleEarningMargins) dispatch(editMargins(changes));
    else dispatch(updatecatalogsConfigurationMargins(changes));
  };
  /** A margin counts with its type, whatever another phone saves meanwhile. */
  const changeMargin = (changes: Partial<EarningsMargin>) =>
    change({ ...chooseMarginType(selected, margins), ...changes });

  const choose = (type: MarginType) => {
    void logAnalyticsEvent(events[type]);
    change(chooseMarginType(type, margins));
  };

  const option = (type: MarginType, before: string, strong: string, after = '') => (
    <Radio checked={selected === type} style={styles.option} onPress={() => choose(type)}>
      <Text category="b3" style={styles.label}>
        {before}
        <Text category="b4">{strong}</Text>
        {after}
      </Text>
    </Radio>
  );

  return (
    <View style={styles.selector} role="radiogroup" aria-label={title}>
      <Text category="t2" role="heading">
        {title}
      </Text>
      {showRemovePricesToggle && (
        <ToggleComponent
          title="Remover precios en productos agotados"
          subtitle="Actívalo para remover precios en productos agotados. Se mostrará la palabra Agotado."
          checked={hidesSoldOut}
          onChange={(isOn) => dispatch(setUnavailableProducts(isOn))}
        />
      )}
      {subtitle && <Text category="b3">{subtitle}</Text>}
      {option(
        'cv-suggested',
        'Utiliza la',
        ' ganancia recomendada por Corvessa que maximiza tus ventas y tu ganancia como socio',
      )}
      <Text category="b3" style={styles.note}>
        *El margen de ganancia sugerido por Corvessa puede variar según los productos
      </Text>
      {option('general', 'Configura un', ' rango de ganancia único ', 'a todos los productos')}
      {selected === 'general' && (
        <MarginBandEditor field="earnings_margin" margins={margins} onChange={changeMargin} />
      )}
      <Divider />
      {option(
        'custom',
        'Configura un',
        ' rango de ganancia distinto según precios ',
        'de los productos',
      )}
      {selected === 'custom' &&
        customMarginFields.map((field) => (
          <MarginBandEditor key={field} field={field} margins={margins} onChange={changeMargin} />
        ))}
      {shouldUpdateLocaleEarningMargins && (
        <Text category="b3" style={styles.note}>
          Los catálogos que ya creaste conservan sus precios.
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  selector: { gap: 14 },
  option: { alignItems: 'flex-start', paddingVertical: 8 },
  label: { flex: 1, marginLeft: 12 },
  note: { color: Colors.GRAY_800 },
});
