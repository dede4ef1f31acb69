import { useSelector } from 'react-redux';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { StoreMarginSettings } from '@/screens/WebStore/StoreForm/StoreMarginSettings';
import { checkMargins } from '@/state/myMargins/checkMargins';
import { selectLocalEarningsMargin } from '@/state/myMargins/myMarginsSelectors';
import type { MarginsReading } from '@/state/myMargins/useMargins';
import { Status } from '@/utils/status';

interface EarningsPercentageStepProps {
  goToStep: (index: number) => void;
  marginsReading: MarginsReading;
}

/** What she earns in her store. */
export const EarningsPercentageStep = ({
  goToStep,
  marginsReading: { status, retry },
}: EarningsPercentageStepProps) => {
  const margins = useSelector(selectLocalEarningsMargin);
  return (
    <Screen
      footer={
        <StepButtons
          onGoBack={() => goToStep(0)}
          onContinue={() => checkMargins(margins) && goToStep(2)}
          disabled={status !== Status.SUCCESS}
        />
      }
    >
      <Loadable
        status={status}
        data={status === Status.SUCCESS || null}
        failure="No pudimos cargar tus márgenes"
        onRetry={retry}
      >
        {() => <StoreMarginSettings />}
      </Loadable>
    </Screen>
  );
};
