import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { CATALOG_TYPE } from '@/domain/catalogs';
import { setCatalogType } from '@/state/catalogs/catalogsSlice';
import { CatalogStep, type StepWays } from './CatalogStep';
import { OptionBox } from './OptionBox';

/** What `catalogTypeIndex` says of a catalog that stays as the shop made it. */
export const WITHOUT_PRICES = 1;

const options = [
  {
    title: 'Con precios',
    text: 'Aplica tu porcentaje de ganancia a los productos del catálogo',
    type: CATALOG_TYPE.CUSTOM,
  },
  {
    title: 'Sin precios',
    text: 'El catálogo Corvessa regular sin tu porcentaje de ganancia',
    type: CATALOG_TYPE.REGULAR_NO_PROMO,
  },
];

interface CatalogShareTypeStepProps extends StepWays {
  catalogTypeIndex: number;
  setCatalogTypeIndex: (index: number) => void;
}

/** Whether her prices stand in the catalog. */
export const CatalogShareTypeStep = ({
  catalogTypeIndex,
  setCatalogTypeIndex,
  onContinue,
  onGoBack,
}: CatalogShareTypeStepProps) => {
  const dispatch = useDispatch();
  const choose = () => {
    // Later steps refine it. Until now another catalog may have been begun elsewhere.
    dispatch(setCatalogType(options[catalogTypeIndex]?.type ?? CATALOG_TYPE.CUSTOM));
    onContinue();
  };

  return (
    <CatalogStep onContinue={choose} onGoBack={onGoBack}>
      <Text category="t2" role="heading">
        Seleccione cómo desea compartir este catálogo
      </Text>
      <View role="radiogroup" style={{ gap: 16 }}>
        {options.map(({ title, text }, index) => (
          <OptionBox
            key={title}
            title={title}
            isChosen={index === catalogTypeIndex}
            text={text}
            onPress={() => setCatalogTypeIndex(index)}
          />
        ))}
      </View>
    </CatalogStep>
  );
};
