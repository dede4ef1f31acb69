import { StyleSheet, View } from 'react-native';
import { Peso } from '@/assets/icons/Peso';
import { Picture } from '@/components/kit/Picture/Picture';
import { cloudinaryUrl } from '@/config/buildSettings';
import { remoteConfigs } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';

/** During the sales festival the shop may give this tab a picture of its own, or a dot. */
export const SalesTabIcon = ({ focused, color }: { focused: boolean; color: string }) => {
  const { display_custom_sales_tab_icon: isSpecial, custom_sales_tab_icon_image: picture } =
    useRemoteValue(remoteConfigs.eventSectionConfig);
  const peso = <Peso width={20} height={20} color={color} />;
  if (isSpecial !== true) return peso;
  return (
    <View style={styles.special}>
      {picture ? (
        <View style={[styles.picture, !focused && styles.dimmed]}>
          <Picture uri={`${cloudinaryUrl}${picture}`} fit="cover" />
        </View>
      ) : (
        <>
          {peso}
          <View style={styles.dot} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  special: { width: 51, height: 34, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 51, height: 34 },
  dimmed: { opacity: 0.6 },
  dot: {
    position: 'absolute',
    top: 10,
    right: 5,
    width: 5,
    height: 5,
    borderRadius: 2,
    backgroundColor: Colors.BRAND_PINK_400,
  },
});
