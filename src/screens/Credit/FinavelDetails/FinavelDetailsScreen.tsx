import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { CreditState, type CreditStateValue } from '@/domain/credit';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { creditLists } from '@/screens/Credit/creditLists';
import { getFinavelTableData } from '@/state/finavel/finavelOperations';
import { selectFinavelTableDataState } from '@/state/finavel/finavelSelectors';
import { finavelTableInfoReset } from '@/state/finavel/finavelSlice';
import type { AppDispatch } from '@/state/store';
import { column } from '@/theme/surfaces';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { CreditCardList } from './CreditCardList';
import { CreditStateLinks } from './CreditStateLinks';
import { getFormattedData } from './creditCards';

const screenTitle = (state: CreditStateValue) =>
  state === CreditState.NEXT_PAYMENTS
    ? 'Mis próximos pagos'
    : creditLists.find((list) => list.state === state)?.title;

/** Her credits, or her payments, of one kind. */
export const FinavelDetailsScreen = ({
  route: { params },
}: FlowScreenProps<ProfileRoutes, 'FinavelDetails'>) => {
  const { state } = params;
  const dispatch = useDispatch<AppDispatch>();
  const { tableData, status } = useSelector(selectFinavelTableDataState(state));
  const load = () => void dispatch(getFinavelTableData(state));

  // Before the first draw, which would show the list of an earlier visit.
  useLayoutEffect(() => {
    void dispatch(getFinavelTableData(state));
    return () => {
      dispatch(finavelTableInfoReset());
    };
  }, [dispatch, state]);

  // She may come back from paying, and looks here whether it counts.
  useAppReturn(() => dispatch(getFinavelTableData(state, true)));

  if (status === Status.LOADING || status === Status.IDLE) {
    return (
      <Screen testID="loadingCreditInfoID" contentStyle={styles.waiting}>
        <ActivityIndicator />
      </Screen>
    );
  }
  return (
    <Screen
      scrolls={false}
      contentStyle={styles.content}
      footer={<CreditStateLinks type={state} />}
    >
      <Text category="t2" role="heading">
        {screenTitle(state)}
      </Text>
      <Loadable
        status={status}
        data={tableData.data}
        failure="No pudimos cargar esta lista"
        onRetry={load}
        empty={<NoRecordsMessage />}
      >
        {(rows) => <CreditCardList key={state} info={getFormattedData(state, rows)} />}
      </Loadable>
    </Screen>
  );
};

const NoRecordsMessage = () => (
  <View testID="missingRegisterMessageID" style={styles.missing}>
    <Text category="b2" style={styles.missingText}>
      No se encontraron registros
    </Text>
  </View>
);

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center' },
  content: {
    ...column,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
  missing: { flex: 1, marginTop: 16 },
  missingText: { textAlign: 'center' },
});
