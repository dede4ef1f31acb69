import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { remoteConfigs } from '@/config/remoteConfig';
import { isGiftClaimed, redeemGiftThunk } from '@/state/personalData/personalDataOperations';
import { selectPersonalDataState } from '@/state/personalData/personalDataSelectors';
import { personalDataReset } from '@/state/personalData/personalDataSlice';
import type { AppDispatch } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { useRemoteValue } from '@/utils/remoteValue';
import { Status } from '@/utils/status';
import { redeemCode } from '@/utils/validationRules';
import { RedeemCodeModal } from './RedeemCodeModal';

/** Invites her to claim the gift of a campaign, until she has. */
export const GiftBanner = () => {
  const dispatch = useDispatch<AppDispatch>();
  const gift = useRemoteValue(remoteConfigs.logged_in_gift_configuration);
  const customerId = useSelector(selectUserCustomerId);
  const { redeemGiftStatus } = useSelector(selectPersonalDataState);
  const [claimed, setClaimed] = useState<string>();
  const [isAsking, setAsking] = useState(false);

  const name = gift?.gift_key_name;
  const check = useEffectEvent(async () => {
    if (name && (await isGiftClaimed(customerId, name))) setClaimed(name);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another campaign is another gift
  useEffect(() => void check(), [name]);

  if (!gift?.enabled || claimed === name) return null;

  const redeem = async (claimCode: string) => {
    const { how } = await dispatch(
      redeemGiftThunk({ claimCodeKey: gift.gift_key_name, claimCode }),
    );
    if (how === 'done') setClaimed(name);
    // She may have claimed it before, on another device.
    else await check();
    dispatch(personalDataReset());
  };

  const { banner, condition, modal } = gift;
  return (
    <View style={styles.banner}>
      <Text category="t2" role="heading" style={styles.text}>
        {banner.title}
      </Text>
      <View style={styles.picture}>
        <Picture uri={banner.image} />
      </View>
      <Text category="b2" style={styles.text}>
        {banner.message}
      </Text>
      <Button
        size="large"
        isLoading={redeemGiftStatus === Status.LOADING}
        style={styles.button}
        onPress={() => setAsking(true)}
      >
        Canjear
      </Button>
      <Text category="b12" style={styles.condition}>
        {condition}
      </Text>
      <RedeemCodeModal
        visible={isAsking}
        isLoading={redeemGiftStatus === Status.LOADING}
        title={modal.title}
        subtitle={modal.message}
        inputLabel="Código de canje"
        buttonLabel="Validar"
        validationRules={redeemCode.code}
        textInputProps={{ placeholder: '8 dígitos', maxLength: 8 }}
        handleClose={() => setAsking(false)}
        handleOnPress={({ input }) => {
          setAsking(false);
          void redeem(input);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    ...card,
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 16,
    borderColor: Colors.BRAND_PINK_300,
  },
  text: { textAlign: 'center' },
  picture: { width: 120, height: 120 },
  button: { alignSelf: 'stretch' },
  condition: { alignSelf: 'flex-start', color: Colors.GRAY_700 },
});
