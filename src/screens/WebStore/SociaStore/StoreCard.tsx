import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { HyperlinkIcon } from '@/assets/icons/HyperlinkIcon';
import { Share } from '@/assets/icons/Share';
import { Button } from '@/components/kit/Button/Button';
import { QrCode } from '@/components/kit/QrCode/QrCode';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { cloudinaryUrl } from '@/config/buildSettings';
import { sociaStorePortraitSize } from '@/config/imageSizes';
import type { SociaStoreData } from '@/domain/sociaStore';
import { getUserName } from '@/domain/users';
import { showAlert } from '@/platform/dialog';
import { StorePhoto } from '@/screens/WebStore/StorePhoto';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { logAnalyticsEvent } from '@/utils/analytics';
import { getCustomStoreAddress, getCustomStoreUrl } from '@/utils/formatting';
import { openLink } from '@/utils/links';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { shareLink } from '@/utils/shareLink';

/** Her store as she would show it to somebody: her face, her greeting, and the ways into it. */
export const StoreCard = ({ store }: { store: SociaStoreData }) => {
  const { firstName, fatherLastName, mobileTelephone } = useSelector(selectUserPersonalData) ?? {};
  const address = getCustomStoreAddress(store.store_id);
  const phone = removeCountryNumber(store.phone);

  const share = async () => {
    if (await shareLink(address)) void logAnalyticsEvent('custom_shop_share');
    else showAlert({ title: 'Ocurrió un error', buttons: [{ text: 'OK' }] });
  };

  return (
    <View style={styles.card}>
      <LinearGradient
        colors={[Colors.BRAND_BLUE_500, Colors.BRAND_PINK_500]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.band}
      />
      <View style={styles.photo}>
        <StorePhoto
          uri={store.photo && `${cloudinaryUrl}${sociaStorePortraitSize}${store.photo}`}
          size={88}
          name={firstName}
        />
      </View>
      <Text category="t2" role="heading" style={styles.centred}>
        {getUserName(firstName, fatherLastName)}
      </Text>
      <Text category="b2" style={[styles.centred, styles.message]}>
        {store.welcome_message}
      </Text>
      {/* Her account's may have changed since, which leaves her store alone. */}
      {phone !== '' && phone !== mobileTelephone && (
        <Text category="b2" style={[styles.centred, styles.message]}>
          Tus clientes te llaman al {phone}. Puedes cambiarlo en "Editar mi información".
        </Text>
      )}
      <Touchable
        role="link"
        testID="linkButtonID"
        style={styles.link}
        onPress={() => void openLink(address)}
      >
        <TouchMargin />
        <Text category="b13" style={styles.address}>
          {getCustomStoreUrl(store.store_id)}
        </Text>
        <HyperlinkIcon width={14} height={14} />
      </Touchable>
      <QrCode value={address} size={125} label="Código QR de tienda" />
      <Button
        size="large"
        testID="shareStorebutton"
        accessoryLeft={<Share width={20} height={20} color={Colors.WHITE} />}
        style={styles.button}
        onPress={() => void share()}
      >
        Compartir mi tienda
      </Button>
    </View>
  );
};

const BAND = 72;

const styles = StyleSheet.create({
  card: {
    ...card,
    alignItems: 'center',
    gap: 8,
    margin: 16,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BAND,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  photo: {
    marginTop: BAND - 52,
    borderWidth: 4,
    borderRadius: 48,
    borderColor: Colors.WHITE,
    backgroundColor: Colors.WHITE,
  },
  centred: { textAlign: 'center' },
  message: { maxWidth: 300, color: Colors.GRAY_800 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    marginTop: 8,
  },
  address: {
    flexShrink: 1,
    minWidth: 0,
    textAlign: 'center',
    color: Colors.BRAND_BLUE_500,
    textDecorationLine: 'underline',
  },
  button: { alignSelf: 'stretch' },
});
