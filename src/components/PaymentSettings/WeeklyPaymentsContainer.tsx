import { useSelector } from 'react-redux';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { type EarningsMargin, getWeeklyTerms, withoutWeeklyTerms } from '@/domain/margins';
import { selectPaymentSettings } from '@/state/user/userSelectors';
import { WeeklyPayments } from './WeeklyPayments';

interface WeeklyPaymentsContainerProps {
  /** As they are being edited. */
  margins: Partial<EarningsMargin>;
  onChange: (changes: Partial<EarningsMargin>) => void;
}

/** Whether clients may pay by the week, and on which terms. */
export const WeeklyPaymentsContainer = ({ margins, onChange }: WeeklyPaymentsContainerProps) => {
  const saved = useSelector(selectPaymentSettings);
  const isOn = Boolean(margins.weekly_installments);
  return (
    <>
      <ToggleComponent
        title="Mostrar pagos semanales"
        subtitle="Actívalo para poder mostrar tu precio de venta dividido en pagos semanales."
        checked={isOn}
        onChange={(next) => onChange(next ? getWeeklyTerms(saved) : withoutWeeklyTerms)}
      />
      {isOn && (
        <WeeklyPayments
          setInstallments={({ weeks, percentage }) =>
            onChange({ installment_weeks: weeks, installment_percentage: percentage })
          }
          setEnganchePercentage={(percent = 0) => onChange({ downpayment_percentage: percent })}
          onEngancheEnable={(downpayment) => onChange({ downpayment })}
          defaultValues={margins}
        />
      )}
    </>
  );
};
