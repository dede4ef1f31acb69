import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import type { ContestDetails } from '@/domain/orderHistory';
import { fetchContestDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import {
  selectContestDetails,
  selectContestDetailsStatus,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { DAY_MS, getFormatedDate } from '@/utils/dates';
import { formatPrice } from '@/utils/formatting';
import { Status } from '@/utils/status';
import { Gauge } from './Gauge';

/** How far she is from her goal, as the sales hub has read it. */
export const EventGoalGauge = () => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectContestDetailsStatus);
  const details = useSelector(selectContestDetails);
  return (
    <Loadable
      status={status}
      // Before it is known, it only looks like a goal of nothing.
      data={status === Status.SUCCESS || details.goal > 0 ? details : null}
      failure="No pudimos cargar tu meta"
      onRetry={() => void dispatch(fetchContestDetails())}
    >
      {(known) => <Goal {...known} />}
    </Loadable>
  );
};

/** All amounts are the backend's. */
const Goal = ({ goal, current, missing, percentage, updated_date }: ContestDetails) => {
  const [labels] = useState(() => remoteConfigs.eventSectionConfig().goal_labels ?? []);
  const [heading = '', ...captions] = labels;
  const caption = (at: number) => (captions[at] ? `${captions[at]}: ` : '');
  // Without a date, the figures are said to be two days old.
  const date = updated_date || getFormatedDate(new Date(Date.now() - 2 * DAY_MS));
  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Text category="b8" role="heading">
        {heading}
      </Text>
      <View style={styles.row}>
        <View style={styles.amounts}>
          <Text category="b10">{caption(0)}</Text>
          <Amount value={goal} />
          <Text category="b10">{caption(1)}</Text>
          <Amount value={current} />
          <Text category="b10">{caption(2)}</Text>
          <Amount value={missing} />
        </View>
        <Gauge percentage={percentage || 0} />
      </View>
      <Text category="b3" style={styles.date}>
        {`${captions[3] ?? ''} ${date}`}
      </Text>
    </CustomScrollView>
  );
};

const Amount = ({ value }: { value: number }) => (
  <Text category="t0" style={styles.amount}>
    {formatPrice(value, !Number.isInteger(value))}
  </Text>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  amounts: { flexShrink: 1, gap: 4 },
  amount: { marginBottom: 8, color: Colors.BRAND_PINK_500 },
  date: { color: Colors.GRAY_800 },
});
