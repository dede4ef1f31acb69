import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Close } from '@/assets/icons/Close';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { TouchMargin } from '@/components/kit/TouchMargin/TouchMargin';
import { remoteConfigs } from '@/config/remoteConfig';
import type { AffiliationInformation } from '@/domain/customer';
import { isJoiningAt } from '@/routes/confirmations';
import { openFlow } from '@/routes/places';
import { selectAffiliationInfo } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { openUnasked } from '@/utils/openUnasked';
import { useRemoteValue } from '@/utils/remoteValue';
import { Turning, Unfolding } from './Unfolding';

interface Notice {
  information: AffiliationInformation;
  canRenew: boolean;
}

/** Tells a member across the top of every screen that her membership is about to end. */
export const NotificationPopover = () => {
  const information = useSelector(selectAffiliationInfo);
  const canRenew = useRemoteValue(remoteConfigs.renewalAffiliationFlow);
  // It comes back when there is something new to tell.
  const [closed, setClosed] = useState<Notice>();
  const isOpen = closed?.information !== information || closed.canRenew !== canRenew;

  const status = information?.affiliation_status;
  if (!status?.display_alert) return null;

  const close = () => setClosed({ information, canRenew });
  const renew = () => {
    const renewal = { name: 'Onboarding', params: { isRenew: true } } as const;
    if (isJoiningAt(renewal)) return close();
    openUnasked(() => {
      openFlow('Login', { screen: renewal.name, params: renewal.params });
      close();
    });
  };

  return (
    <Unfolding isOpen={isOpen} height={canRenew ? 70 : 50} style={styles.banner}>
      {status.remaining_days !== null && (
        <Touchable
          role={canRenew ? 'button' : undefined}
          disabled={!canRenew}
          style={styles.message}
          onPress={renew}
        >
          <Text category="b5" numberOfLines={canRenew ? 3 : 2} style={styles.text}>
            {status.alert_message}
            {canRenew && (
              <Text category="b5" style={styles.invitation}>
                ¡Presiona para renovar!
              </Text>
            )}
          </Text>
        </Touchable>
      )}
      <Touchable
        role="button"
        aria-label="Cerrar aviso"
        hitSlop={15}
        style={styles.close}
        onPress={close}
      >
        <TouchMargin size={15} />
        <Turning isOpen={isOpen}>
          <Close width={15} height={15} color={Colors.WHITE} />
        </Turning>
      </Touchable>
    </Unfolding>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    paddingHorizontal: 15,
    backgroundColor: Colors.BRAND_PINK_500,
  },
  message: { flex: 1, marginRight: 20 },
  // At the right, also when it stands alone.
  close: { marginLeft: 'auto' },
  text: { color: Colors.WHITE },
  invitation: { color: Colors.WHITE, textDecorationLine: 'underline' },
});
