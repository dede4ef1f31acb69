import { useDispatch, useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { CATALOG_TYPE } from '@/domain/catalogs';
import { selectCatalogType } from '@/state/catalogs/catalogsSelectors';
import { setCatalogType } from '@/state/catalogs/catalogsSlice';
import { CatalogStep, type StepWays } from './CatalogStep';

/** Whether the printed catalog's own prices stay. */
export const CatalogPrintedPricesStep = (ways: StepWays) => {
  const dispatch = useDispatch();
  const type = useSelector(selectCatalogType);
  return (
    <CatalogStep {...ways}>
      <Text category="t2" role="heading">
        Precios Impresos
      </Text>
      <ToggleComponent
        title="Mostrar precios impresos"
        subtitle="Actívalo para mostrar los precios que vienen impresos en la versión física del catálogo. Por ejemplo, en las páginas de productos en oferta o paquetes de productos."
        checked={type === CATALOG_TYPE.REGULAR}
        onChange={(isOn) =>
          dispatch(setCatalogType(isOn ? CATALOG_TYPE.REGULAR : CATALOG_TYPE.REGULAR_NO_PROMO))
        }
      />
    </CatalogStep>
  );
};
