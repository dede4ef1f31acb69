import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';
import { Field } from '@/components/kit/Form/Field';
import { Input } from '@/components/kit/Input/Input';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import { type CreditPaymentChoice, isMistyped, isPayable } from '@/domain/creditPayment';
import type { FinavelCredit } from '@/domain/creditRows';
import { CreditRow } from '@/screens/Credit/CreditRow';
import { Colors } from '@/theme/colors';
import { SURFACE_RADIUS } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';

interface CreditPaymentOptionProps {
  credit: FinavelCredit;
  choice?: CreditPaymentChoice;
  /** While overdue credits come first. */
  disabled: boolean;
  divider: boolean;
  onChoose: (choice: CreditPaymentChoice) => void;
}

/** What she pays on one of her credits. */
export const CreditPaymentOption = ({
  credit,
  choice,
  disabled,
  divider,
  onChoose,
}: CreditPaymentOptionProps) => {
  const [isDetailed, setDetailed] = useState(false);
  const { id_credito, saldo, proximo, pagado } = credit;

  const choose = (next: CreditPaymentChoice) => {
    if (next.option !== choice?.option) onChoose(next);
  };
  const amountOption = (option: 'minimum' | 'settle', label: string, amount?: number | string) => (
    <Radio
      checked={choice?.option === option}
      disabled={disabled || !isPayable(credit, { option })}
      onPress={() => choose({ option })}
    >
      <Text category="b5" style={styles.label}>
        {label}
      </Text>
      <Text category="b11" style={styles.amount}>
        {formatPrice(amount)}
      </Text>
    </Radio>
  );

  return (
    <View>
      <View style={[styles.credit, disabled && styles.disabled]}>
        <CreditRow isMain label="Crédito" value={id_credito} />
        <CreditRow label="Saldo actual" value={formatPrice(saldo?.final)} />
        <View role="radiogroup" aria-label={`Pago del crédito ${id_credito}`}>
          {amountOption('minimum', 'Pago mínimo', proximo?.pago)}
          <View style={styles.detail}>
            <LinkButton
              label={isDetailed ? 'Ver menos' : 'Ver más'}
              category="s1"
              hitSlop={8}
              style={styles.more}
              onPress={() => setDetailed(!isDetailed)}
            />
            {isDetailed && (
              <>
                <Text category="b12">Extemporaneo: {formatPrice(pagado?.extemporaneo)}</Text>
                <Text category="b12">Abono: {formatPrice(pagado?.moratorio)}</Text>
              </>
            )}
          </View>
          {amountOption('settle', 'Importe para liquidar', saldo?.liquida)}
          <Radio
            checked={choice?.option === 'other'}
            disabled={disabled}
            onPress={() => choose({ option: 'other', text: '' })}
          >
            <Text category="b5" style={styles.label}>
              Otra cantidad
            </Text>
          </Radio>
        </View>
        {choice?.option === 'other' && (
          <AmountInput
            text={choice.text}
            isWrong={isMistyped(credit, choice)}
            id={`amount${id_credito}`}
            most={formatPrice(saldo?.liquida)}
            onChangeText={(text) => onChoose({ option: 'other', text })}
          />
        )}
      </View>
      {divider && <Divider style={styles.divider} />}
    </View>
  );
};

interface AmountInputProps {
  id: string;
  text: string;
  isWrong: boolean;
  most: string;
  onChangeText: (text: string) => void;
}

const LABEL = 'Ingresa el monto que quieras pagar';

const AmountInput = ({ id, text, isWrong, most, onChangeText }: AmountInputProps) => (
  <Field
    id={id}
    label={LABEL}
    message={isWrong ? `Puedes pagar hasta ${most} de este crédito` : undefined}
    style={styles.field}
  >
    <Input
      label={LABEL}
      testID="custom-payment"
      value={text}
      placeholder={`Hasta ${most}`}
      keyboardType="number-pad"
      autoCapitalize="none"
      contextMenuHidden
      status={isWrong ? 'danger' : 'primary'}
      style={isWrong && styles.wrong}
      onChangeText={onChangeText}
    />
  </Field>
);

const styles = StyleSheet.create({
  credit: { padding: 12, marginHorizontal: -12, borderRadius: SURFACE_RADIUS },
  disabled: { backgroundColor: Colors.BASIC_TRANSPARENT_100 },
  label: { flex: 1, marginLeft: 10 },
  amount: { fontVariant: ['tabular-nums'] },
  // Under the option's own words.
  detail: { alignItems: 'flex-start', gap: 4, marginTop: -6, marginBottom: 6, marginLeft: 34 },
  more: { alignSelf: 'flex-start' },
  field: { marginTop: 8, marginBottom: 0 },
  wrong: { color: Colors.BRAND_RED_500 },
  divider: { marginVertical: 8 },
});
