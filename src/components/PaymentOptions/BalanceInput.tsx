import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Input } from '@/components/kit/Input/Input';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { writeWithPoint } from '@/domain/prices';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';

interface BalanceInputProps {
  type: 'balance' | 'credit';
  /** Empty where she hasn't said anything yet. */
  initialValue: string;
  /** What she has. */
  availableValue: number;
  /** The most that this purchase takes of it. */
  most: number;
  onSubmit: (amount: string) => void;
}

/**
 * Asks how much of a balance, or of a credit line, is to be used: whole pesos, or all that she has.
 * Whoever names those of all that is left to pay means the cents, too: no card would take them.
 */
export const BalanceInput = ({
  type,
  initialValue,
  availableValue,
  most,
  onSubmit,
}: BalanceInputProps) => {
  const [amount, setAmount] = useState(initialValue);
  const name = type === 'balance' ? 'saldo' : 'crédito';
  const typed = Number.parseFloat(writeWithPoint(amount)) || 0;
  const isTooMuch = typed > availableValue;

  const submit = () => {
    if (isTooMuch) return;
    const isRest = typed > 0 && typed >= Math.floor(most);
    const wanted = typed === availableValue ? typed : Math.floor(typed);
    onSubmit(String(isRest ? most : wanted));
  };

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="b3">
        Tienes un {name} de
        <Text category="b10"> ${availableValue} </Text>en tu cuenta
      </Text>
      <Text category="b9">Ingresa el monto total o fracción que deseas utilizar</Text>
      <Input
        label="Monto"
        inputMode="numeric"
        autoFocus
        returnKeyType="done"
        status={isTooMuch ? 'danger' : 'primary'}
        value={amount}
        onChangeText={(text) => setAmount(text.replace(/[^\d.,]/g, '').replace(/^0+(?=\d)/, ''))}
        onSubmitEditing={submit}
        style={styles.amount}
        accessoryLeft={<Text category="u1">$</Text>}
        accessoryRight={<LinkButton label="Limpiar" gray onPress={() => setAmount('')} />}
      />
      {isTooMuch && (
        <Text category="b2" role="alert" style={styles.error}>
          El monto ingresado es mayor al saldo disponible
        </Text>
      )}
      <Button size="large" disabled={isTooMuch} onPress={submit}>
        {amount ? 'Aplicar a mi compra' : `No usar ${name}`}
      </Button>
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 14 },
  amount: { paddingLeft: 0 },
  error: { color: Colors.BRAND_RED_600 },
});
