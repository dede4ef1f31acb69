import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { QuestionMark } from '@/assets/icons/QuestionMark';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { Colors } from '@/theme/colors';
import { choiceBox, chosenBox } from '@/theme/surfaces';
import { useSheet } from '@/utils/useSheet';
import { AmountInfoModal } from './AmountInfoModal';

interface AmountCheckProps {
  type: 'balance' | 'credit';
  /** What she has. */
  amount: number;
  /** What of it can pay this purchase, once the credit line's fee is off. */
  available?: number;
  checked: boolean;
  disabled: boolean;
  /** False while her credit line isn't active. */
  canUseCredit?: boolean;
  /** The credit line's fee, when it is due. */
  semesterActivationValue?: number;
  onToggleCheck: (isOn: boolean) => void;
  /** How much of it; drawn while it is ticked. */
  children: ReactNode;
}

const NOT_ACTIVE =
  'Necesitas acudir a un módulo Finavel en tienda para finalizar tu trámite y activar tu crédito';

/** Her balance, or her credit line, as a way to pay. */
export const AmountCheck = ({
  type,
  amount,
  available = amount,
  checked,
  disabled,
  canUseCredit,
  semesterActivationValue = 0,
  onToggleCheck,
  children,
}: AmountCheckProps) => {
  const info = useSheet();
  const name = type === 'balance' ? 'saldo' : 'crédito';
  const isInactive = type === 'credit' && canUseCredit === false;
  return (
    <View style={[styles.box, checked && chosenBox]}>
      <View style={styles.row}>
        <Checkbox
          checked={checked}
          disabled={disabled}
          style={styles.choice}
          onChange={onToggleCheck}
        >
          <View style={styles.texts}>
            <Text category="b3">Usar mi {name}</Text>
            <Text category="b3" style={styles.detail}>
              Disponible: ${amount}
            </Text>
            {semesterActivationValue > 0 && (
              <>
                <Text category="b3" style={styles.detail}>
                  Cargo por semestralidad de ${semesterActivationValue}
                </Text>
                <Text category="b3" style={styles.detail}>
                  Disponible para compras ${available}
                </Text>
              </>
            )}
            {isInactive && (
              <Text category="b3" style={styles.detail}>
                {NOT_ACTIVE}
              </Text>
            )}
          </View>
        </Checkbox>
        <Touchable
          role="button"
          aria-label={`Acerca de mi ${name}`}
          hitSlop={20}
          style={styles.question}
          onPress={info.open}
        >
          <TouchMargin />
          <QuestionMark width={18} height={18} color={Colors.GRAY_800} />
        </Touchable>
      </View>
      {checked && !disabled && children}
      <AmountInfoModal
        isVisible={info.isOpen}
        handleClose={info.close}
        isSaldo={type === 'balance'}
        amount={amount}
        onPress={() => onToggleCheck(true)}
        disabledInfo={isInactive ? NOT_ACTIVE : undefined}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: { ...choiceBox, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  choice: { flex: 1, alignItems: 'flex-start' },
  texts: { flex: 1, marginLeft: 12 },
  detail: { color: Colors.GRAY_800 },
  question: { padding: 4 },
});
