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

/**
 * Asks again how her membership stands, when the last answer has grown old: it may end while the phone
 * keeps the app open for days, and prices with it.
 */
export const recheckAffiliation = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { login, user } = getState();
  const { nextStatusCheckTime } = user.affiliationInformation;
  if (!login.isLogged || !nextStatusCheckTime || nextStatusCheckTime > Date.now()) return;
  const [{ verifyUserRole }, { getUserAffiliationMembershipInfoThunk }] = await Promise.all([
    import('@/state/session/verifyUserRole'),
    import('@/state/user/userOperations'),
  ]);
  await Promise.all([
    dispatch(verifyUserRole()),
    dispatch(getUserAffiliationMembershipInfoThunk()),
  ]);
};
