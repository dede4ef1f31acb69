import { Tabs } from '@/components/kit/Tabs/Tabs';
import type { EventTab } from '@/config/remoteConfig';

interface EventTabBarProps {
  tabs: EventTab[];
  selected: number;
  onSelect: (index: number) => void;
}

export const EventTabBar = ({ tabs, ...props }: EventTabBarProps) => (
  <Tabs
    category="b4"
    isOverColumn
    tabs={tabs.map(({ key, title, disabled }) => ({ key: `${key} ${title}`, title, disabled }))}
    {...props}
  />
);
