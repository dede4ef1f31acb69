import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { CloseButton } from '@/components/CloseButton/CloseButton';
import { Screen } from '@/components/Screen/Screen';
import { StepsHeader } from '@/components/StepsHeader/StepsHeader';
import { Text } from '@/components/Text/Text';
import { Colors } from '@/theme/colors';
import { CreatingCatalogModal } from './CreatingCatalogModal';

interface CatalogFlowProps {
  current: number;
  titles: readonly string[];
  onClose: () => void;
  /** The notice while the catalog is built. The back button frees the tabs; the work goes on. */
  isNoticeShown: boolean;
  hideNotice: () => void;
  noticeTitle?: string;
  /** The step. */
  children: ReactNode;
}

/** What stands around the steps of making a catalog. */
export const CatalogFlow = ({
  current,
  titles,
  onClose,
  isNoticeShown,
  hideNotice,
  noticeTitle,
  children,
}: CatalogFlowProps) => (
  <Screen
    scrolls={false}
    header={
      <View style={styles.header}>
        <View style={styles.bar}>
          <CloseButton color={Colors.TEXT_BLACK_500} hitSlop={25} onPress={onClose} />
          <Text category="t2" role="heading" style={styles.title}>
            Compartir catálogo
          </Text>
        </View>
        {current < titles.length && <StepsHeader current={current} stepsTitles={titles} />}
      </View>
    }
  >
    {current < titles.length ? children : <CreatingCatalogModal title={noticeTitle} />}
    <BottomSheetModal
      isVisible={isNoticeShown}
      handleClose={hideNotice}
      swipeDirection={null}
      fullScreen
      accessibilityLabel={noticeTitle}
    >
      <CreatingCatalogModal title={noticeTitle} />
    </BottomSheetModal>
  </Screen>
);

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  // In the middle of the screen, whatever stands beside it.
  title: { flex: 1, marginRight: 16, textAlign: 'center' },
});
