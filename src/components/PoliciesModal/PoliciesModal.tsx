import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { sheetPadding } from '@/theme/sheetPadding';

export interface Policy {
  title: string;
  text: string;
  /** What she gets back, by the way in which she paid. */
  refunds?: string[];
}

interface PoliciesModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  accessibilityLabel: string;
  /** The first one names the sheet. */
  policies: Policy[];
  /** Stands below the first one. */
  children?: ReactNode;
  testID?: string;
  contentTestID?: string;
}

/** What happens with an order that she fetches at a store, or doesn't. */
export const PoliciesModal = ({
  isVisible,
  setIsVisible,
  accessibilityLabel,
  policies,
  children,
  testID,
  contentTestID,
}: PoliciesModalProps) => (
  <BottomSheetModal
    accessibilityLabel={accessibilityLabel}
    isVisible={isVisible}
    handleClose={() => setIsVisible(false)}
    swipeDirection={null}
    showCloseButton
    testID={testID}
  >
    <CustomScrollView testID={contentTestID} contentContainerStyle={styles.content}>
      {policies.map(({ title, text, refunds }, index) => {
        const isFirst = index === 0;
        return (
          <Fragment key={title}>
            {!isFirst && <Divider />}
            <View accessible style={styles.section}>
              <Text category={isFirst ? 't2' : 'b4'} role="heading" style={isFirst && styles.first}>
                {title}
              </Text>
              <Text category={isFirst ? 'b11' : 'b5'}>{text}</Text>
              {refunds?.map((refund) => (
                <View key={refund} style={styles.refund}>
                  <Text category="b5">• </Text>
                  <Text category="b5" style={styles.refundText}>
                    {refund}
                  </Text>
                </View>
              ))}
            </View>
            {isFirst && children}
          </Fragment>
        );
      })}
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  content: sheetPadding,
  section: { gap: 8, paddingVertical: 16 },
  // Beside the close button.
  first: { marginTop: -16, paddingRight: 40 },
  refund: { flexDirection: 'row', marginTop: 4 },
  refundText: { flex: 1, color: Colors.GRAY_800 },
});
