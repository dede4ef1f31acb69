import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { PLATFORM } from '@/config/constants';
import { getBuildNumber } from '@/platform/deviceInfo';
import { askRootStack } from '@/routes/navigationRef';
import type { RootRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { selectMercadoPagoOpenInfo } from '@/state/mercadopago/mercadopagoSelectors';
import type { RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { logInfo } from '@/utils/logger';

/** Opens the provider's web checkout as soon as a payment asks for it. */
export const useMercadoPagoCheckout = (): void => {
  const { getState } = useStore<RootState>();
  const { flowStatus } = useSelector(selectMercadoPagoOpenInfo);

  useEffect(() => {
    if (flowStatus !== MPStatus.OPEN) return;
    const { preferenceId, initPoint, orderId } = selectMercadoPagoOpenInfo(getState());
    logInfo({
      message: 'MercadoPago Checkout started',
      customerId: selectUserCustomerId(getState()),
      os: PLATFORM,
      buildVersion: getBuildNumber(),
    });
    // Always one of its own: that of an earlier payment may still lie below, and is about to close.
    const page: RootRoutes['MercadoPagoFlow'] = { preferenceId, initPoint, orderId };
    askRootStack(StackActions.push(Routes.MercadoPagoFlow, page));
  }, [flowStatus, getState]);
};
