import { type ReactNode, type Ref, useState } from 'react';
import {
  RefreshControl,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { useFloatingEnd, useFloatingRoom } from '@/utils/floatingRoom';

interface ScreenProps {
  /** What stays in reach below the content: the next action, with the amount it is about. */
  footer?: ReactNode;
  /** Above the content, and always in sight. */
  header?: ReactNode;
  /** false for screens with a list of their own, which fill the frame. */
  scrolls?: boolean;
  /** Pulling the page down loads it anew. */
  onRefresh?: () => void;
  onScroll?: ScrollViewProps['onScroll'];
  contentStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ScrollView>;
  testID?: string;
  children: ReactNode;
}

/**
 * The frame of a screen: it scrolls, and the button at the bottom stays in reach. Its last lines can be
 * scrolled clear of what floats. The safe area and the room for the keyboard are around it already.
 */
export const Screen = ({
  footer,
  header,
  scrolls = true,
  onRefresh,
  onScroll,
  contentStyle,
  ref,
  testID,
  children,
}: ScreenProps) => {
  const [footerHeight, setFooterHeight] = useState(0);
  useFloatingRoom(footer ? footerHeight : 0);
  const paddingBottom = useFloatingEnd({ hasFooter: Boolean(footer) });
  return (
    <View style={styles.screen}>
      {header}
      {scrolls ? (
        <CustomScrollView
          ref={ref}
          testID={testID}
          style={styles.body}
          onScroll={onScroll}
          scrollEventThrottle={16}
          contentContainerStyle={[styles.content, { paddingBottom }, contentStyle]}
          refreshControl={onRefresh && <RefreshControl refreshing={false} onRefresh={onRefresh} />}
        >
          {children}
        </CustomScrollView>
      ) : (
        <View testID={testID} style={[styles.body, contentStyle]}>
          {children}
        </View>
      )}
      {footer && (
        <View
          style={styles.footer}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <View style={styles.action}>{footer}</View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  body: { flex: 1 },
  content: { ...column, flexGrow: 1, padding: 16 },
  // As wide as what stands above it.
  action: { ...column, paddingHorizontal: 16 },
  footer: {
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.GRAY_400,
    backgroundColor: Colors.WHITE,
  },
});
