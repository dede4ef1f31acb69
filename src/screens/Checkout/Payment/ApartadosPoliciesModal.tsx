import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { layawayPolicies } from '@/components/PoliciesModal/layawayPolicies';
import { sheetPadding } from '@/theme/sheetPadding';

interface ApartadosPoliciesModalProps {
  visible: boolean;
  handleClose: () => void;
}

/** The rules of a layaway. */
export const ApartadosPoliciesModal = ({ visible, handleClose }: ApartadosPoliciesModalProps) => (
  <BottomSheetModal
    isVisible={visible}
    handleClose={handleClose}
    fullScreen
    scrollable
    showCloseButton
    accessibilityLabel="Apartados"
  >
    <View style={styles.content}>
      {layawayPolicies.map(({ title, text }, index) => (
        <Fragment key={title}>
          {index > 1 && <Divider />}
          <Text category={index === 0 ? 't2' : 'b4'} role="heading">
            {title}
          </Text>
          <Text category={index === 0 ? 'b4' : 'b5'}>{text}</Text>
        </Fragment>
      ))}
    </View>
  </BottomSheetModal>
);

const styles = StyleSheet.create({ content: { ...sheetPadding, gap: 12 } });
