import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { SizebayRecommendation } from '@/services/fitAdviceService';
import { selectSizebayRecommendation } from '@/state/product/productSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { lazyPiece } from '@/utils/lazyPiece';
import { useSheet } from '@/utils/useSheet';
import { GreenCheckIcon, HangerIcon, TapeMeasureIcon } from './headerIcons';
import { SizebayWebView } from './SizebayWebView';
import { useFitAdvice } from './useFitAdvice';

const SizesGuide = lazyPiece(
  async () => (await import('@/screens/Product/SizeGuide/SizesGuide')).SizesGuide,
);

/** The fit-advice service calls somebody this who gave no name. */
const NO_PROFILE_NAME = 'szb-profile-no-name';

/** What helps to choose a size: the fitting room, its advice and the size guide. */
export const SizeHelpers = () => {
  const recommendation = useSelector(selectSizebayRecommendation);
  const fitAdvice = useFitAdvice();
  const guide = useSheet();

  return (
    <View>
      {recommendation?.recommendedSize ? <Recommendation {...recommendation} /> : null}
      <View style={styles.helpers}>
        {Boolean(fitAdvice.fittingRoomUrl) && (
          <Helper
            label="Probador virtual"
            icon={<HangerIcon />}
            onPress={() => fitAdvice.open(fitAdvice.fittingRoomUrl)}
          />
        )}
        <Helper
          label="Guía de tallas"
          icon={<TapeMeasureIcon />}
          onPress={() => (fitAdvice.chartUrl ? fitAdvice.open(fitAdvice.chartUrl) : guide.open())}
        />
      </View>
      <SizebayWebView
        uri={fitAdvice.shownUrl}
        isVisible={fitAdvice.isOpen}
        handleClose={fitAdvice.close}
        onFail={() => {
          fitAdvice.close();
          guide.open();
        }}
      />
      <BottomSheetModal
        isVisible={guide.isOpen}
        handleClose={guide.close}
        accessibilityLabel="Guía de tallas"
        showCloseButton
        fullScreen
      >
        <SizesGuide />
      </BottomSheetModal>
    </View>
  );
};

const Recommendation = ({ recommendedSize, profileName }: SizebayRecommendation) => (
  <View style={styles.recommendation}>
    <Text category="b12">
      {profileName && profileName !== NO_PROFILE_NAME ? `${profileName} ` : ''}
      {'tu talla recomendada es:  '}
    </Text>
    <View style={styles.recommended}>
      <Text category="b11">{recommendedSize}</Text>
      <View style={styles.tick}>
        <GreenCheckIcon />
      </View>
    </View>
  </View>
);

interface HelperProps {
  label: string;
  icon: ReactNode;
  onPress: () => void;
}

const Helper = ({ label, icon, onPress }: HelperProps) => (
  <Touchable role="button" style={styles.helper} onPress={onPress}>
    {icon}
    <Text category="b13" style={styles.helperText}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  helpers: { flexDirection: 'row', justifyContent: 'flex-end', gap: 16 },
  helper: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: TOUCH_TARGET,
    // Room for the ring that shows the keyboard's place.
    marginHorizontal: -6,
    paddingHorizontal: 6,
  },
  helperText: { color: Colors.BRAND_BLUE_500 },
  recommendation: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  recommended: {
    minWidth: 36,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.BRAND_GREEN_700,
    alignItems: 'center',
  },
  tick: { position: 'absolute', top: -7, right: -7 },
});
