import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ContestContentView } from '@/components/ContestContentView/ContestContentView';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { type EventTab, remoteConfigs } from '@/config/remoteConfig';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { logInfo } from '@/utils/logger';
import { CORVESSA_EVENT } from '@/utils/logSteps';
import { useRemoteValue } from '@/utils/remoteValue';
import { CustomContent } from './CustomContent';
import { EventGoalGauge } from './EventGoalGauge';
import { EventTabBar } from './EventTabBar';

/** The yearly sales festival, as the remote configuration describes it. */
export const CorvessaEventContainer = ({ route }: TabScreenProps<SalesRoutes, 'CorvessaEvent'>) => {
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const customerId = useSelector(selectUserCustomerId);
  const [chosen, setChosen] = useState<number>();

  const tabs = (event.tabs ?? []).filter(({ title }) => title);
  // The tab marked as the first wins over the one that she was sent to, unless it is first anyway.
  const marked = tabs.findIndex((tab) => tab.default);
  const selected = chosen ?? (marked > 0 ? marked : (route.params?.tabIndex ?? 0));
  const tab = tabs[selected];

  const select = (index: number) => {
    const { key, title } = tabs[index] ?? {};
    logInfo({
      message: `User pressed on Corvessa Event tab - ${title}`,
      step: `${CORVESSA_EVENT.OPENNING_CV_EVENT_TAB} ${key}`,
      customerId,
    });
    setChosen(index);
  };

  return (
    <Screen
      scrolls={false}
      header={<EventTabBar tabs={tabs} selected={selected} onSelect={select} />}
    >
      {tabs.length === 0 && <Message title="Por ahora no hay festival de ventas" />}
      {tab && !tab.disabled && <Scene tab={tab} />}
    </Screen>
  );
};

const Scene = ({ tab }: { tab: EventTab }) => {
  if (tab.key === 'awards') return <ContestContentView url={tab.url ?? ''} />;
  return tab.key === 'goal' ? <EventGoalGauge /> : <CustomContent tab={tab} />;
};
