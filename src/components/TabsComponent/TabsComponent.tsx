import { Fragment, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ComingSoon } from '@/components/ComingSoon/ComingSoon';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { type Tab, Tabs } from '@/components/kit/Tabs/Tabs';
import { Text } from '@/components/kit/Text/Text';

type TabNumber = 1 | 2 | 3;

interface TabsComponentProps {
  title?: string;
  firstTabTitle: string;
  /** A text, or any content. */
  secondTabTitle: ReactNode;
  /** Without it there are two tabs. */
  thirdTabTitle?: string;
  FirstTabComponent?: ReactNode;
  SecondTabComponent?: ReactNode;
  ThirdTabComponent?: ReactNode;
  /** The second tab stands leftmost. */
  defaultTab?: TabNumber;
  /** Shows the second tab as something that is coming soon. */
  disabledSecondTab?: boolean;
  useScrollView?: boolean;
  isOverColumn?: boolean;
  testID?: string;
  tabsContainerStyle?: StyleProp<ViewStyle>;
}

/** Two or three tabs over the content of the chosen one. */
export const TabsComponent = ({
  title,
  firstTabTitle,
  secondTabTitle,
  thirdTabTitle,
  FirstTabComponent,
  SecondTabComponent,
  ThirdTabComponent,
  defaultTab = 1,
  disabledSecondTab = false,
  useScrollView = true,
  isOverColumn,
  testID,
  tabsContainerStyle,
}: TabsComponentProps) => {
  const [selected, setSelected] = useState(defaultTab);
  const contents = { 1: FirstTabComponent, 2: SecondTabComponent, 3: ThirdTabComponent };
  // Tabs of the same kind share nothing.
  const content = <Fragment key={selected}>{contents[selected]}</Fragment>;

  const comingSoon = (
    <ComingSoon text={typeof secondTabTitle === 'string' ? secondTabTitle : undefined} />
  );
  const tabs: (Tab & { number: TabNumber })[] = [
    {
      number: 2,
      key: 'second',
      title: disabledSecondTab ? comingSoon : secondTabTitle,
      disabled: disabledSecondTab,
      testID: 'TouchableSecondTab',
    },
    { number: 1, key: 'first', title: firstTabTitle, testID: 'TouchableFirstTab' },
  ];
  if (thirdTabTitle) {
    tabs.push({ number: 3, key: 'third', title: thirdTabTitle, testID: 'TouchableThirdTab' });
  }

  return (
    <View testID={testID} style={[styles.block, tabsContainerStyle]}>
      {title && (
        <Text category="t2" role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <Tabs
        tabs={tabs}
        selected={tabs.findIndex(({ number }) => number === selected)}
        onSelect={(index) => setSelected(tabs[index]?.number ?? selected)}
        isOverColumn={isOverColumn}
        style={styles.tabsContainer}
      />
      {useScrollView ? (
        <CustomScrollView contentContainerStyle={styles.contentContainerStyle}>
          {content}
        </CustomScrollView>
      ) : (
        (selected !== 3 || thirdTabTitle) && content
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // In a sheet, the content scrolls under the tabs.
  block: { flexShrink: 1 },
  title: { marginTop: 24, marginLeft: 16 },
  tabsContainer: { marginTop: 16 },
  contentContainerStyle: { flexGrow: 1 },
});
