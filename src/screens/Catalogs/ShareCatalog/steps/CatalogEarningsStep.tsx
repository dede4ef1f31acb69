import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Divider } from '@/components/kit/Divider/Divider';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { MarginTypeSelector } from '@/components/MarginTypeSelector/MarginTypeSelector';
import { WeeklyPaymentsContainer } from '@/components/PaymentSettings/WeeklyPaymentsContainer';
import {
  ProductConfigurationExample,
  RecommendedMarginsDisclaimer,
} from '@/components/ProductConfigurationExample/ProductConfigurationExample';
import { CATALOG_TYPE } from '@/domain/catalogs';
import { type EarningsMargin, getMarginType } from '@/domain/margins';
import { setCatalogType } from '@/state/catalogs/catalogsSlice';
import { checkMargins } from '@/state/myMargins/checkMargins';
import { selectCatalogMargins } from '@/state/myMargins/myMarginsSelectors';
import { updatecatalogsConfigurationMargins } from '@/state/myMargins/myMarginsSlice';
import type { MarginsReading } from '@/state/myMargins/useMargins';
import { Status } from '@/utils/status';
import { CatalogStep, type StepWays } from './CatalogStep';
import { ValiditySelect } from './ValiditySelect';

interface CatalogEarningsStepProps extends StepWays {
  marginsReading: MarginsReading;
  validityDays: number;
  onSelectValidityDays: (days: number) => void;
}

const getCatalogType = ({ weekly_installments, ...terms }: Partial<EarningsMargin>) => {
  if (!weekly_installments) return CATALOG_TYPE.CUSTOM;
  return terms.downpayment && Number(terms.downpayment_percentage)
    ? CATALOG_TYPE.CUSTOM_INSTALLMENT_DOWNPAYMENT
    : CATALOG_TYPE.CUSTOM_INSTALLMENT;
};

/** What she earns with this catalog, how her clients may pay, and how long its prices hold. */
export const CatalogEarningsStep = ({
  marginsReading: { status, retry },
  validityDays,
  onSelectValidityDays,
  onContinue,
  onGoBack,
}: CatalogEarningsStepProps) => {
  const margins = useSelector(selectCatalogMargins);
  return (
    <CatalogStep
      onGoBack={onGoBack}
      onContinue={() => checkMargins(margins) && onContinue()}
      canContinue={status === Status.SUCCESS}
    >
      <Loadable
        status={status}
        data={status === Status.SUCCESS || null}
        failure="No pudimos cargar tus márgenes"
        onRetry={retry}
      >
        {() => <Earnings {...{ validityDays, onSelectValidityDays }} />}
      </Loadable>
    </CatalogStep>
  );
};

const Earnings = ({
  validityDays,
  onSelectValidityDays,
}: Pick<CatalogEarningsStepProps, 'validityDays' | 'onSelectValidityDays'>) => {
  const dispatch = useDispatch();
  const margins = useSelector(selectCatalogMargins);
  const catalogType = getCatalogType(margins);
  const change = (changes: Partial<EarningsMargin>) =>
    dispatch(updatecatalogsConfigurationMargins(changes));

  useEffect(() => {
    dispatch(setCatalogType(catalogType));
  }, [dispatch, catalogType]);

  return (
    <>
      <MarginTypeSelector
        title="Selecciona tu porcentaje de ganancia"
        subtitle="Confirma el porcentaje de ganancia que deseas obtener para ajustar los precios del catálogo"
        showRemovePricesToggle
        shouldUpdateLocaleEarningMargins={false}
      />
      <Divider />
      <WeeklyPaymentsContainer margins={margins} onChange={change} />
      <Divider />
      <ValiditySelect days={validityDays} onSelect={onSelectValidityDays} />
      <ProductConfigurationExample margins={margins} isCatalogProduct />
      {getMarginType(margins) === 'cv-suggested' && <RecommendedMarginsDisclaimer />}
    </>
  );
};
