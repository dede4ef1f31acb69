import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { ToggleComponent } from '@/components/kit/ToggleComponent/ToggleComponent';
import { WeeklyPayments, type WeeklyPaymentsProps } from './WeeklyPayments';

interface WeeklyPaymentsContainerProps {
  showWeeklyPayments: boolean;
  onToggleChange: (isOn: boolean) => void;
  handleInstallments: WeeklyPaymentsProps['setInstallments'];
  handleEnganche: WeeklyPaymentsProps['setEnganchePercentage'];
  onEngancheEnable?: WeeklyPaymentsProps['onEngancheEnable'];
  /** What the controls begin with. */
  defaultPaymentSettings: WeeklyPaymentsProps['defaultValues'];
  containerStyles?: StyleProp<ViewStyle>;
}

/** Whether clients may pay by the week, and on which terms. */
export const WeeklyPaymentsContainer = ({
  showWeeklyPayments,
  onToggleChange,
  handleInstallments,
  handleEnganche,
  onEngancheEnable,
  defaultPaymentSettings,
  containerStyles = styles.container,
}: WeeklyPaymentsContainerProps) => (
  <View style={containerStyles}>
    <ToggleComponent
      title="Mostrar pagos semanales"
      subtitle="Actívalo para poder mostrar tu precio de venta dividido en pagos semanales."
      checked={showWeeklyPayments}
      onChange={onToggleChange}
    />
    {showWeeklyPayments && (
      <WeeklyPayments
        setInstallments={handleInstallments}
        setEnganchePercentage={handleEnganche}
        onEngancheEnable={onEngancheEnable}
        defaultValues={defaultPaymentSettings}
      />
    )}
  </View>
);

const styles = StyleSheet.create({ container: { marginHorizontal: 16 } });
