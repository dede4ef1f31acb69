import type { AppThunk } from '@/state/store';
import { logAnalyticsEvent, logAnalyticsScreenView } from '@/utils/analytics';

export const reportScreenView =
  (name: string): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    await logAnalyticsScreenView({ screen_name: name, screen_class: name });
    const { login, user } = getState();
    if (!login.isLogged) return;
    await logAnalyticsEvent('customerSession', {
      ecommerce: {
        tipoSocio: user.isSocia ? 'ecommerce' : 'customer',
        noSocioEcomm: user.customerId,
      },
    });
  };

/** Asks again how her membership stands, when the last answer has grown old. */
export const recheckAffiliation = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { login, user } = getState();
  const { nextStatusCheckTime } = user.affiliationInformation;
  if (!login.isLogged || !nextStatusCheckTime || nextStatusCheckTime > Date.now()) return;
  const { getUserAffiliationMembershipInfoThunk } = await import('@/state/user/userOperations');
  await dispatch(getUserAffiliationMembershipInfoThunk());
};
