import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import {
  BALANCE_CATEGORY,
  type BalanceCategory,
  type PartialBalance,
  type TickedKind,
} from '@/domain/balances';
import { sum } from '@/domain/prices';
import { tickBalances } from '@/state/checkout/choosePayment';
import {
  getPaymentBalanceSelector,
  getUserBalanceInfoSelector,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { wishForBalances } from '@/state/checkoutPayment/checkoutPaymentSlice';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { BalanceInput } from './BalanceInput';
import { BalanceTable } from './BalanceTable';

const { BALANCE, VALE, NOTES } = BALANCE_CATEGORY;
const NAMES = { [BALANCE]: 'Saldos', [VALE]: 'Vales', [NOTES]: 'Notas de cambio' };

/** How much of each kind of balance pays. It is spread by itself until she says otherwise. */
export const BalanceOptions = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { balances, vales, changeNotes } = useSelector(getUserBalanceInfoSelector);
  const payment = useSelector(getPaymentBalanceSelector);
  const { usedBalanceValues: used, apartado } = payment;
  const isLayaway = apartado.selected;
  const [open, setOpen] = useState<BalanceCategory>();
  const [isShown, setShown] = useState(false);
  const available = sum(balances.map(({ balance }) => Number(balance) || 0));

  const edit = (category: BalanceCategory) => {
    setOpen(category);
    setShown(true);
  };

  const tick = (kind: TickedKind) => (ids: PartialBalance['id'][]) => {
    setShown(false);
    dispatch(tickBalances(kind, ids));
  };

  const takenFrom = (kind: keyof typeof used) => sum(used[kind].map(({ amount }) => amount));
  const idsOf = (kind: keyof typeof used) => used[kind].map(({ id }) => id);

  return (
    <View style={styles.options}>
      {!isLayaway && <Text category="b10">Seleccionar monto de mi saldo para usar</Text>}
      {available > 0 && (
        <Row
          label={NAMES[BALANCE]}
          amount={takenFrom('balance')}
          onEdit={isLayaway ? undefined : () => edit(BALANCE)}
        />
      )}
      {!isLayaway && vales.length > 0 && (
        <Row label={NAMES[VALE]} amount={takenFrom('vales')} onEdit={() => edit(VALE)} />
      )}
      {!isLayaway && changeNotes.length > 0 && (
        <Row label={NAMES[NOTES]} amount={takenFrom('changeNotes')} onEdit={() => edit(NOTES)} />
      )}
      <BottomSheetModal
        isVisible={isShown}
        handleClose={() => setShown(false)}
        title={open && NAMES[open]}
        showCloseButton
      >
        {open === BALANCE && (
          <BalanceInput
            type="balance"
            initialValue={String(payment.balanceWishes.balance ?? '')}
            availableValue={available}
            most={sum([payment.amountNow, payment.usedBalance])}
            onSubmit={(amount) => {
              setShown(false);
              dispatch(wishForBalances({ balance: Number(amount) }));
            }}
          />
        )}
        {open === VALE && (
          <BalanceTable
            name={NAMES[VALE]}
            rows={vales}
            selectedIds={idsOf('vales')}
            onSelect={tick(VALE)}
          />
        )}
        {open === NOTES && (
          <BalanceTable
            name={NAMES[NOTES]}
            rows={changeNotes}
            selectedIds={idsOf('changeNotes')}
            onSelect={tick(NOTES)}
          />
        )}
      </BottomSheetModal>
    </View>
  );
};

interface RowProps {
  label: string;
  amount: number;
  /** Absent where nothing can be changed. */
  onEdit?: () => void;
}

const Row = ({ label, amount, onEdit }: RowProps) => (
  <Touchable
    role="button"
    aria-label={onEdit && `Editar ${label}, ${formatPrice(amount)}`}
    disabled={!onEdit}
    style={styles.row}
    onPress={onEdit}
  >
    <Text category="b10">{label}</Text>
    <Text category="b10" style={styles.amount}>
      {formatPrice(amount)}
    </Text>
    {onEdit && (
      <Text category="b2" style={styles.link}>
        Editar
      </Text>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  options: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  amount: { flex: 1, color: Colors.GRAY_800 },
  link: { color: Colors.BRAND_BLUE_500 },
});
