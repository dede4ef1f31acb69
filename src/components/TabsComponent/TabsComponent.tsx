import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ComingSoon } from '@/components/ComingSoon/ComingSoon';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';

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
  testID,
  tabsContainerStyle,
}: TabsComponentProps) => {
  const [selected, setSelected] = useState(defaultTab);
  const contents = { 1: FirstTabComponent, 2: SecondTabComponent, 3: ThirdTabComponent };

  const tab = (number: TabNumber, name: string, content: ReactNode) => (
    <Tab
      isSelected={selected === number}
      testID={`Touchable${name}Tab`}
      onPress={() => setSelected(number)}
    >
      {content}
    </Tab>
  );

  return (
    <View testID={testID} style={[styles.block, tabsContainerStyle]}>
      {title && (
        <Text category="t2" role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <View role="tablist" style={styles.tabsContainer}>
        {disabledSecondTab ? (
          <View style={styles.tab}>
            <ComingSoon text={typeof secondTabTitle === 'string' ? secondTabTitle : undefined} />
          </View>
        ) : (
          tab(2, 'Second', secondTabTitle)
        )}
        {tab(1, 'First', firstTabTitle)}
        {thirdTabTitle && tab(3, 'Third', thirdTabTitle)}
      </View>
      {useScrollView ? (
        <CustomScrollView contentContainerStyle={styles.contentContainerStyle}>
          {contents[selected]}
        </CustomScrollView>
      ) : (
        (selected !== 3 || thirdTabTitle) && contents[selected]
      )}
    </View>
  );
};

interface TabProps {
  isSelected: boolean;
  testID: string;
  onPress: () => void;
  children: ReactNode;
}

const Tab = ({ isSelected, children, ...props }: TabProps) => (
  <Pressable
    {...props}
    role="tab"
    aria-selected={isSelected}
    style={[styles.tab, isOneWord(children) && styles.whole, isSelected && styles.selectedTab]}
  >
    {typeof children === 'string' ? (
      <Text category="b3" style={[styles.tabText, isSelected && styles.selectedText]}>
        {children}
      </Text>
    ) : (
      children
    )}
  </Pressable>
);

/** Others give way first, and break between their words. */
const isOneWord = (title: ReactNode) => typeof title === 'string' && !title.includes(' ');

const styles = StyleSheet.create({
  // In a sheet, the content scrolls under the tabs.
  block: { flexShrink: 1 },
  title: { marginTop: 24, marginLeft: 16 },
  tabsContainer: {
    flexDirection: 'row',
    gap: 24,
    marginTop: 18,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: Colors.GRAY_400,
  },
  tab: {
    flexShrink: 1,
    // Over the line of the row.
    marginBottom: -1,
    paddingVertical: 10,
    borderBottomWidth: 2,
    borderColor: Colors.TRANSPARENT,
  },
  whole: { flexShrink: 0 },
  selectedTab: { borderColor: Colors.BRAND_PINK_500 },
  tabText: { ...Fonts.MEDIUM, color: Colors.GRAY_700 },
  selectedText: { color: Colors.BRAND_PINK_500 },
  contentContainerStyle: { flexGrow: 1 },
});
