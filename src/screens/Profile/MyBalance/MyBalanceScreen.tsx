import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { HeldFunds } from '@/components/PaymentOptions/HeldFunds';
import type { ProfileBalance } from '@/state/profileBalance/profileBalanceInitialState';
import { getProfileBalance } from '@/state/profileBalance/profileBalanceOperations';
import { getProfileBalanceSelector } from '@/state/profileBalance/profileBalanceSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { BalanceSkeleton } from './BalanceSkeleton';
import { PartialBalanceRow } from './PartialBalanceRow';

/** The money that she has with the shop, and where it comes from. */
export const MyBalanceScreen = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { status, ...balance } = useSelector(getProfileBalanceSelector);
  useEffect(() => void dispatch(getProfileBalance()), [dispatch]);
  // Vouchers end, and what she has returned is credited.
  useFreshData(async () => (await dispatch(getProfileBalance(true))).how === 'done');
  return (
    <Screen
      testID={status === Status.FAILED ? 'balanceErrorID' : undefined}
      contentStyle={styles.content}
    >
      <Loadable
        status={status}
        // Money isn't shown as it was at the last visit.
        data={status === Status.SUCCESS ? balance : null}
        failure="Algo salió mal"
        placeholder={<BalanceSkeleton />}
        onRetry={() => void dispatch(getProfileBalance())}
      >
        {(known) => <Balance {...known} />}
      </Loadable>
    </Screen>
  );
};

const Balance = ({ total, balances }: ProfileBalance) => (
  <>
    <Text
      category="t2"
      role="heading"
      accessibilityLabel={`Mi saldo: ${total.toFixed(2)} pesos`}
      style={styles.line}
    >
      Mi saldo: ${total.toFixed(2)}
    </Text>
    <View style={styles.line}>
      <HeldFunds key={total} name="saldo" />
    </View>
    <Text category="b2" style={[styles.line, styles.details]}>
      Detalles de mi saldo:
    </Text>
    {balances.map((group) => (
      <View key={group.type} style={styles.group}>
        <Dropdown
          header={`${group.type}: $${group.total.toFixed(2)}`}
          titleCategory="b4"
          accessibilityLabel={`${group.type}: ${group.total.toFixed(2)} pesos`}
          testID="dropdownProductDetailsID"
          style={styles.header}
        >
          {group.partialBalances.map((item, index) => (
            <PartialBalanceRow
              key={item.id}
              item={item}
              lastItem={index === group.partialBalances.length - 1}
              total={group.total}
              testID={`balanceDataType${group.type}`}
            />
          ))}
        </Dropdown>
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  line: { marginHorizontal: 16 },
  details: { marginTop: 8, marginBottom: 16, color: Colors.GRAY_800 },
  group: { borderBottomWidth: 1, borderBottomColor: Colors.GRAY_400 },
  header: { borderTopWidth: 0 },
});
