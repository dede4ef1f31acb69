import { remoteConfigs } from '@/config/remoteConfig';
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

const MINUTE_MS = 60_000;
/** The start asks first. */
let roleAskedAt = Date.now();

/** She may join in a store, or her membership end, while the phone keeps the app open for days. */
export const recheckRole = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const interval = remoteConfigs.affiliationCheckIntervalFlag() * MINUTE_MS;
  if (!getState().login.isLogged || Date.now() - roleAskedAt < interval) return;
  roleAskedAt = Date.now();
  const { verifyUserRole } = await import('@/state/session/verifyUserRole');
  await dispatch(verifyUserRole());
};
